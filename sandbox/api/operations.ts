import { randomBytes, randomUUID } from 'node:crypto'
import { Hono, type Context } from 'hono'
import { object } from 'yup'
import { recoverAddress } from '@/platform/mpcWallet/evmKey'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, Refusal } from '../core/responses'
import { shortText, signature } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account, Operation } from '../core/state'
import { book, checkFunds } from './ledger'
import { receive } from './people'
import { addTransaction, transactionOf } from './transactions'

export const newHash = () => `0x${randomBytes(32).toString('hex')}`

/** Stores an operation until the app sends its signature. */
export function prepare(c: Context, account: Account, operation: Omit<Operation, 'id' | 'hash'>) {
  const prepared: Operation = { ...operation, id: randomUUID(), hash: newHash() }
  account.operations.push(prepared)
  return respond(c, { userOperationGroupId: prepared.id, hashesToSign: [prepared.hash] })
}

function signerOf(hash: string, given: string): string | undefined {
  try {
    return recoverAddress(hash, given).toLowerCase()
  } catch {
    return undefined
  }
}

export function checkSignature({ signer }: Account, hash: string, given: string) {
  if (!signer.address || signerOf(hash, given) !== signer.address.toLowerCase()) {
    throw new Refusal(400, 'This signature is not from your wallet')
  }
}

function carryOut({ state }: Sandbox, account: Account, operation: Operation, now: number): string {
  checkFunds(account, operation.movements, now)
  book(account, operation.movements, now)
  if (!operation.details && account.wallet) account.wallet.deployedAt ??= now
  const details = { ...operation.details, onchainTransactionHash: newHash() }
  const receiver = state.accounts.find(({ id }) => id === operation.receiverId)
  if (receiver) receive(receiver, details, operation.movements, now)
  return addTransaction(account, details, now).id
}

export function operationsApi(sandbox: Sandbox) {
  const api = new Hono()

  // The app repeats a submission when its response was lost. It gets the same response again, and no money moves
  // twice.
  api.post('/user-operations-signed', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(
      c,
      object({ userOperationGroupId: shortText().required(), signatures: object() }),
    )
    const operation = account.operations.find(({ id }) => id === body.userOperationGroupId)
    if (!operation) throw notFound('This operation')
    const signatures = await object({ [operation.hash]: signature().required() })
      .noUnknown()
      .validate(body.signatures, { strict: true })
      .catch(() => {
        throw new Refusal(400, 'Exactly the prepared hash has to be signed')
      })
    checkSignature(account, operation.hash, signatures[operation.hash]!)
    operation.transactionId ??= carryOut(sandbox, account, operation, sandbox.now())
    return respond(c, transactionOf(account, operation.transactionId, sandbox.now()))
  })
  return api
}
