import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { number, object } from 'yup'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done, notFound, Refusal } from '../core/responses'
import { decimalOfNumber } from '../core/decimals'
import { amount, evmAddress, hash, shortText, signature } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { CHAINS, tokenAsset } from './assets'
import { receiveDeposit } from './deposits'
import { balancesOf } from './ledger'
import { movementsApi } from './movements'
import { checkSignature, newHash, operationsApi, prepare } from './operations'
import { transactionOf } from './transactions'
import { activeWalletOf, walletRecord } from './walletRecord'

const chain = {
  chainId: number()
    .oneOf(CHAINS.map(({ id }) => id))
    .required(),
}

export function walletApi(sandbox: Sandbox) {
  const api = new Hono()
  api.route('/', movementsApi(sandbox))
  api.route('/', operationsApi(sandbox))
  api.route('/', cardSignerApi(sandbox))

  api.get('/', c => respond(c, walletRecord(accountOf(c, sandbox), sandbox.now())))
  api.get('/balances', c => respond(c, balancesOf(accountOf(c, sandbox), sandbox.now())))

  api.post('/build-magic-wallet', async c => {
    const account = accountOf(c, sandbox)
    const { chainId } = await bodyOf(c, object(chain))
    if (!account.signer.address) throw new Refusal(409, 'Your wallet has no key yet', { code: 'conflict' })
    if (account.wallet?.deployedAt) throw new Refusal(409, 'You have a wallet already', { code: 'conflict' })
    account.wallet ??= { id: randomUUID(), walletId: randomUUID(), chainId, cardSigner: 'NOT_INSTALLED' }
    return prepare(c, account, { movements: [] })
  })

  // The app reports money that another wallet sent directly to this one.
  api.post('/create-draft-magic-deposit', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(
      c,
      object({
        txId: hash().required(),
        assetId: shortText().required(),
        amount: amount().required(),
        senderAddress: evmAddress().required(),
      }),
    )
    const now = sandbox.now()
    activeWalletOf(account, now)
    const asset = tokenAsset(body.assetId)
    const id = receiveDeposit(account, { ...body, asset, amount: decimalOfNumber(body.amount) }, now)
    return respond(c, transactionOf(account, id, now))
  })
  return api
}

/** Allows the card to spend from the wallet. The wallet's key has to sign this. */
function cardSignerApi(sandbox: Sandbox) {
  const api = new Hono()

  api.post('/generate-card-signer-enable-hash', async c => {
    const wallet = activeWalletOf(accountOf(c, sandbox), sandbox.now())
    await bodyOf(c, object(chain))
    wallet.cardSignerHash = newHash()
    return respond(c, { enableHash: wallet.cardSignerHash })
  })

  api.post('/card-signer-enable-hash-signed', async c => {
    const account = accountOf(c, sandbox)
    const wallet = activeWalletOf(account, sandbox.now())
    const body = await bodyOf(c, object({ ...chain, signature: signature().required() }))
    if (!wallet.cardSignerHash) throw notFound('The hash to sign')
    checkSignature(account, wallet.cardSignerHash, body.signature)
    wallet.cardSigner = 'INSTALLED'
    return done(c)
  })

  api.get('/card-signer-status/:id', c => {
    const { wallet } = accountOf(c, sandbox)
    if (wallet?.id !== c.req.param('id')) throw notFound('This wallet')
    return respond(c, { status: wallet.cardSigner })
  })
  return api
}
