import type { Evm } from '@/platform/evm'
import type { Chain } from '@/platform/evm/client'
import { wasNeverSent, wasRefused, type IProvider } from '@/platform/walletConnect/contract'
import type { CompleteTransfer } from './transfer'

/** The result of a payment request. */
export type Outcome =
  | { type: 'paid'; txId: string }
  | { type: 'noHash' }
  /** The wallet itself refused. */
  | { type: 'refused'; text: string }
  /** The request never reached the wallet. */
  | { type: 'notSent'; text: string }
  /** There was no response. The wallet may have paid all the same. */
  | { type: 'noResponse' }

const SESSION_ENDED = 6000
/** Ethereum's own code for "the user has refused". */
const USER_REJECTED = 4001

/**
 * The wallet's own response arrives as a plain object, and a refusal can also arrive as an `Error` with its code. The
 * library throws every other `Error`, for example when the request expires, and reports the end of the session with a
 * code. Neither tells whether the wallet has paid.
 */
function isFromWallet(failure: unknown) {
  if (typeof failure !== 'object' || failure === null) return false
  const { code } = failure as { code?: unknown }
  return failure instanceof Error ? code === USER_REJECTED || wasRefused(failure) : code !== SESSION_ENDED
}

/** A wallet app that is connected by WalletConnect, used on one chain. */
export function createEvmWallet(evm: Evm, provider: Pick<IProvider, 'request'>, chain: Chain) {
  /** The error of the payment request, as the provider threw it. The client wraps it in an error of its own. */
  let failure: unknown
  let isSent = false

  async function request({ method, params }: { method: string; params?: object }) {
    if (method !== 'eth_sendTransaction') return provider.request({ method, params })
    isSent = true
    try {
      return await provider.request({ method, params })
    } catch (error) {
      failure = error
      isSent = !wasNeverSent(error)
      throw error
    }
  }

  const client = evm.createWalletClient({
    chain,
    // Otherwise the client requests a refused payment a second time, with `wallet_sendTransaction`.
    transport: evm.custom({ request }, { retryCount: 0, methods: { exclude: ['wallet_sendTransaction'] } }),
  })

  /** The client rejects an address whose upper and lower case is not a valid checksum, but accepts it in lower case. */
  const acceptedAddress = (address: string) =>
    (evm.isAddress(address) ? address : address.toLowerCase()) as `0x${string}`

  function callOf({ payee, amount, decimals, contract }: CompleteTransfer) {
    const units = evm.parseUnits(amount, decimals)
    if (!contract) return { to: acceptedAddress(payee), value: units, data: '0x' as const }
    const args = [acceptedAddress(payee), units] as const
    return {
      to: acceptedAddress(contract),
      data: evm.encodeFunctionData({ abi: evm.erc20Abi, functionName: 'transfer', args }),
    }
  }

  return {
    /** Makes the wallet switch to the chain, if it is on another one. */
    async prepare(): Promise<void> {
      if ((await client.getChainId()) !== chain.id) await client.switchChain({ id: chain.id })
    },

    addChain: () => client.addChain({ chain }),

    async pay(transfer: CompleteTransfer, from: string): Promise<Outcome> {
      isSent = false
      try {
        const txId: unknown = await client.sendTransaction({
          account: acceptedAddress(from),
          chain,
          ...callOf(transfer),
        })
        return typeof txId === 'string' && txId ? { type: 'paid', txId } : { type: 'noHash' }
      } catch (error) {
        const text = String(error)
        if (!isSent) return { type: 'notSent', text }
        return isFromWallet(failure) ? { type: 'refused', text } : { type: 'noResponse' }
      }
    },
  }
}
