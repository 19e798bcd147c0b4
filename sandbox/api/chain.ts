import { object, string, type InferType } from 'yup'
import { decimalOf } from '../core/decimals'
import { evmAddress, hash } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { TOKENS } from './assets'
import { receiveDeposit } from './deposits'
import { payOrder } from './orders'
import { isSameAddress, ownerOf } from './people'

export const paymentBody = object({
  txId: hash().required(),
  from: evmAddress().required(),
  to: evmAddress().required(),
  /** Only for tokens: the address of the contract, and the amount in the token's smallest units. */
  contract: evmAddress(),
  units: string().matches(/^\d{1,40}$/),
})

/** Handles a payment that appears on the chain, whether or not the app reports it. */
export function detectPayment(sandbox: Sandbox, payment: InferType<typeof paymentBody>) {
  const { txId, from, to, contract, units = '0' } = payment
  const now = sandbox.now()
  for (const account of sandbox.state.accounts) {
    const order = account.transactions.find(({ depositDetails }) =>
      isSameAddress(depositDetails?.walletAddress, to),
    )
    if (order) payOrder(account, { txId, transactionGroupId: order.id }, now)
  }
  const owner = ownerOf(sandbox, to)
  const asset = TOKENS.find(({ address }) => isSameAddress(address, contract))
  if (!owner || !asset) return
  const amount = decimalOf(BigInt(units) * 10n ** (18n - BigInt(asset.decimals)))
  receiveDeposit(owner, { txId, asset, amount, senderAddress: from }, now)
}
