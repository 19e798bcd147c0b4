import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { array, boolean, mixed, number, object, string } from 'yup'
import { CARD_TYPE, CARDS_STATUSES, CardShippingStatus } from '@/features/customer/cards/cardModel'
import { TRANSACTION_TYPES_ENUM } from '@/features/customer/transactions/transactionModel'
import { receiveTransfer } from '../api/bankOrders'
import { cardsOf } from '../api/cardRecords'
import { ENDINGS } from '../api/courses'
import { newHash } from '../api/operations'
import { openSession } from '../api/sessions'
import { addTransaction } from '../api/transactions'
import { findAccount, normalizeEmail } from '../core/accounts'
import { bodyOf, notFound, Refusal } from '../core/responses'
import { decimalOfAmount } from '../core/decimals'
import { EMPTY_VALUES, type EmptyValues } from '../core/emptyValues'
import { email, oneOf, quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account, Course, SecondFactor, TransactionDetails } from '../core/state'
import { exampleOf } from './examples'
import type { Fault, Faults } from './faults'
import { createPreset, PRESET_PIN, PRESETS, PRESET_CHANGES, type Preset } from './presets'

const fault = object({
  path: shortText().required(),
  method: shortText(),
  times: number().integer().min(1).max(1_000_000),
  kind: oneOf<Fault['kind']>('fail', 'hang', 'late', 'lose-answer').required(),
  status: number().integer().min(400).max(599),
  body: mixed(),
  headers: mixed<Record<string, string>>(),
  delay: number().min(0).max(600_000),
})

const settings = object({
  accessTokenSeconds: number().min(0),
  strangers: number().integer().min(0).max(10_000),
  emptyValues: oneOf<EmptyValues>(...EMPTY_VALUES),
  secondFactors: mixed<Record<string, SecondFactor>>(),
  storeVersion: object({ active: boolean().required(), payload: string().nullable().defined() }).default(
    undefined,
  ),
}).noUnknown()

const newAccount = object({
  preset: oneOf<Preset>(...PRESETS).required(),
  email: email(),
  but: array(oneOf(...PRESET_CHANGES).required()),
  history: number().integer().min(0).max(10_000),
}).noUnknown()

const change = object({
  email: email().required(),
  status: oneOf<Account['status']>('USER_STATUS_ACTIVE', 'USER_STATUS_WAITLIST', 'USER_STATUS_NOT_ELIGIBLE'),
  flags: array(shortText().required()),
}).noUnknown()

const newTransaction = object({
  email: email().required(),
  type: oneOf(...Object.values(TRANSACTION_TYPES_ENUM)).required(),
  ending: oneOf<Course['ending']>(...ENDINGS),
  startsIn: number().min(0).nullable(),
  takes: number().min(0),
  details: mixed<TransactionDetails>(),
}).noUnknown()

const bankTransfer = object({ email: email().required(), amount: quotedAmount().required() }).noUnknown()

const cardChange = object({
  email: email().required(),
  type: oneOf(...Object.values(CARD_TYPE)).required(),
  status: oneOf(...Object.values(CARDS_STATUSES)),
  shipping: oneOf(...Object.values(CardShippingStatus)),
  isChipActivated: boolean(),
  isGone: boolean(),
}).noUnknown()

const clockChange = object({ forward: number().min(0).max(86_400_000).required() }).noUnknown()

interface Controls {
  faults: Faults
  /** Returns the new backup password. */
  reset: () => string | undefined
  passTime: (milliseconds: number) => void
}

/** The endpoints with which tests control the sandbox. A real backend has none of them. */
export function control(sandbox: Sandbox, { faults, reset, passTime }: Controls) {
  const api = new Hono()
  const { state } = sandbox

  api.post('/faults', async c => {
    const wanted = await bodyOf(c, fault)
    faults.add({ ...wanted, times: wanted.times ?? 1 })
    return c.json({ added: true })
  })
  api.delete('/faults', c => {
    faults.clear()
    return c.json({ cleared: true })
  })

  api.get('/settings', c => c.json(state.settings))
  api.post('/settings', async c => c.json(Object.assign(state.settings, await bodyOf(c, settings))))

  api.post('/clock', async c => {
    const { forward } = await bodyOf(c, clockChange)
    passTime(forward)
    return c.json({ now: sandbox.now() })
  })

  // Creates an account from a preset, and returns what a test needs to use it.
  api.post('/accounts', async c => {
    const { preset, email: wanted, ...options } = await bodyOf(c, newAccount)
    const address = normalizeEmail(wanted ?? `${preset}-${randomUUID().slice(0, 8)}@example.com`)
    if (findAccount(sandbox, address)) throw new Refusal(409, 'This account exists', { code: 'conflict' })
    const account = createPreset(sandbox, preset, address, options)
    return c.json({
      id: account.id,
      email: address,
      pin: PRESET_PIN,
      phoneNumber: account.phoneNumber,
      backupPassword: account.signer.backup?.password,
      ...openSession(sandbox, account),
    })
  })

  api.post('/accounts/change', async c => {
    const { email: address, ...changes } = await bodyOf(c, change)
    const account = findAccount(sandbox, address)
    if (!account) throw notFound('This account')
    Object.assign(account, changes)
    return c.json({ changed: true })
  })

  api.post('/transactions', async c => {
    const { email: address, type, details, startsIn = 0, ...course } = await bodyOf(c, newTransaction)
    const account = findAccount(sandbox, address)
    if (!account) throw notFound('This account')
    const now = sandbox.now()
    const startsAt = startsIn === null ? undefined : now + startsIn
    const transaction = { ...exampleOf(account, type), onchainTransactionHash: newHash(), ...details }
    return c.json({ id: addTransaction(account, transaction, now, { startsAt, ...course }).id })
  })

  api.post('/bank-transfers', async c => {
    const { email: address, amount } = await bodyOf(c, bankTransfer)
    const account = findAccount(sandbox, address)
    if (!account) throw notFound('This account')
    return c.json({ id: receiveTransfer(account, decimalOfAmount(amount), sandbox.now()) })
  })

  // Changes the newest card of a type, as the bank, the post or a cash machine would.
  api.post('/cards', async c => {
    const { email: address, type, shipping, isGone, ...changes } = await bodyOf(c, cardChange)
    const account = findAccount(sandbox, address)
    const card = account && cardsOf(account, sandbox.now()).findLast(known => known.type === type)
    if (!card) throw notFound('This card')
    Object.assign(card, changes)
    if (shipping) card.shippingDetails = { ...card.shippingDetails, status: shipping }
    // Otherwise a change that is planned for later would undo this one.
    if (changes.status) delete card.issuedAt
    if (shipping) {
      delete card.sentAt
      delete card.deliveredAt
    }
    if (isGone) account.cards = account.cards.filter(known => known !== card)
    return c.json({ id: card.id })
  })

  api.get('/messages', c => {
    const to = c.req.query('to')
    return c.json(state.messages.filter(message => !to || message.to === to))
  })

  api.post('/reset', c => {
    faults.clear()
    return c.json({ backupPassword: reset() })
  })

  api.all('*', c => {
    throw notFound(`${c.req.method} ${c.req.path}`)
  })
  return api
}
