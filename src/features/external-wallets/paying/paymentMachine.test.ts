import { expect, test } from 'vitest'
import { flows, type Flow } from './flows'
import {
  paymentReducer,
  initialPayment,
  type Effect,
  type Payer,
  type Payment,
  type PaymentEvent,
} from './paymentMachine'

const OWN = '0xAb'
const OTHER = '0xcd'

/** What happens outside the state machine, as far as it decides which events can come next. */
interface World {
  payment: Payment
  /** The turns whose timer or sheet is open, and the request that waits for its response. */
  timer: number
  question: Effect['type'] | ''
  sheet: number
  /** The wallet may still pay the last order: the request is in flight, or never got a response. */
  mayPay: boolean
  /** The app may request a payment now. */
  isFree: boolean
  isPaid: boolean
}

const start: World = {
  payment: initialPayment,
  timer: -1,
  question: '',
  sheet: -1,
  mayPay: false,
  isFree: true,
  isPaid: false,
}

const QUESTIONS: Effect['type'][] = ['order', 'check', 'open', 'prepare', 'send', 'link']

/** Responses to requests that don't count any more. */
const late: PaymentEvent[] = [
  { type: 'timeUp', turn: -1 },
  { type: 'ordered', turn: -1, isUsable: true },
  { type: 'prepared', turn: -1 },
  { type: 'tryAgain', turn: -1 },
]

/** All events that can come now: from the customer, the wallet, the network and the timers. */
function possible({ payment, timer, question, sheet, mayPay }: World, payer: Payer): PaymentEvent[] {
  const { turn, order, account, isAway, isCovered, step } = payment
  const events: PaymentEvent[] = [
    { type: isAway ? 'appReturned' : 'appLeft' },
    { type: isCovered ? 'uncovered' : 'covered' },
    { type: 'connected', address: OWN.toLowerCase() },
    { type: 'connected', address: OTHER },
    { type: 'back' },
    { type: 'gone' },
    { type: 'pairingFailed', text: '' },
    { type: 'stepsClosed', to: 'home' },
    ...late,
  ]
  if (account) events.push({ type: 'disconnected' })
  if (order < 2) events.push({ type: 'pressed', payer })
  if (timer === turn) events.push({ type: 'timeUp', turn })
  if (mayPay) events.push({ type: 'paid', order, txId: 'hash' })
  if (payment.usedRules.includes('addChain')) events.push({ type: 'chainAdded' }, { type: 'chainNotAdded' })
  if (step === 'paid') events.push({ type: 'registered', order })

  const answers: Partial<Record<Effect['type'], PaymentEvent[]>> = {
    order: [
      { type: 'ordered', turn, isUsable: true },
      { type: 'ordered', turn, isUsable: false },
      { type: 'notOrdered', turn },
    ],
    check: [
      { type: 'checked', turn, isKnown: true },
      { type: 'checked', turn, isKnown: false },
      { type: 'notConnected', turn },
    ],
    open: [
      { type: 'opened', turn },
      { type: 'notConnected', turn },
    ],
    prepare: [
      { type: 'prepared', turn },
      { type: 'notAsked', turn, text: 'An unknown RPC error occurred' },
      { type: 'notAsked', turn, text: '' },
    ],
    send: [
      { type: 'refused', turn, text: 'An unknown RPC error occurred' },
      { type: 'refused', turn, text: 'MetaMetrics.getInstance().createEventBuilder is not a function' },
      { type: 'refused', turn, text: '' },
      { type: 'notAsked', turn, text: '' },
      { type: 'unanswered', turn },
      { type: 'noHash', turn },
    ],
    link: [
      { type: 'linked', turn, address: account ?? '' },
      { type: 'notLinked', turn },
    ],
  }
  if (question) events.push(...(answers[question] ?? []))
  if (sheet === turn) events.push({ type: 'closed', turn })
  if (sheet === turn && step === 'failed') events.push(...buttons(payment))
  return events
}

function buttons({ failure, turn, order }: Payment): PaymentEvent[] {
  if (failure === 'noHash' || failure === 'notLinked') return []
  if (failure !== 'wrongWallet')
    return [
      { type: 'tryAgain', turn },
      { type: 'byHand', turn },
    ]
  return order < 2
    ? [
        { type: 'restart', turn },
        { type: 'link', turn },
      ]
    : [{ type: 'restart', turn }]
}

/** Applies an event to the world. Throws where money would be at risk. */
function happen(world: World, event: PaymentEvent, flow: Flow): World {
  const last = world.payment
  const [payment, effects] = paymentReducer(last, event, flow)
  if (late.includes(event) && payment !== last) throw new Error('a late answer counts')
  const after: World = { ...world, payment }
  if (payment.turn !== last.turn) Object.assign(after, { question: '' })

  if (event.type === 'refused' || event.type === 'notAsked') after.isFree = true
  if (event.type === 'refused' || event.type === 'noHash') after.mayPay = false
  if (event.type === 'tryAgain' && last.failure === 'unanswered') after.isFree = true
  if (event.type === 'paid') Object.assign(after, { isPaid: true, mayPay: false })
  if (payment.order > last.order) Object.assign(after, { isPaid: false, mayPay: false, isFree: true })

  for (const effect of effects) {
    if (effect.type === 'wait') after.timer = effect.turn
    if (effect.type === 'tell' || effect.type === 'celebrate') after.sheet = effect.turn
    if (QUESTIONS.includes(effect.type)) {
      after.question = effect.type
      // Only `link` may start there: its button is on a sheet, which can be pressed over another screen.
      if (payment.isCovered && effect.type !== 'link') throw new Error(`${effect.type} under another screen`)
    }
    if (effect.type === 'order' && !after.isFree)
      throw new Error('a second order, while the first may be paid')
    if (effect.type !== 'send') continue
    if (!after.isFree || after.isPaid) throw new Error('an order is paid twice')
    if (event.type !== 'prepared') throw new Error('the wallet was not prepared')
    if (payment.account?.toLowerCase() !== payment.payer?.address.toLowerCase())
      throw new Error('wrong wallet')
    Object.assign(after, { isFree: false, mayPay: true })
  }
  if (event.type === 'paid' && !effects.some(({ type }) => type === 'register'))
    throw new Error('not registered')
  return after
}

/** Whether the payment can go on: a timer runs, a request is in flight, or a sheet has buttons. */
function chevronRight({ payment, timer, question, sheet }: World, flow: Flow): boolean {
  const { step, turn, isHeld, isAsked, isAway, isCovered, hasBegun, isOpened, account, failure } = payment
  const isAwaited = step === 'connecting' || failure === 'timeout'
  if (isAwaited && account && !isAway) return false
  const isLeftByBack = step === 'checking' || (isAsked && step !== 'left')
  if (isLeftByBack && paymentReducer(payment, { type: 'back' }, flow)[0].step !== 'left') return false
  if (step === 'idle') return !hasBegun
  if (step === 'waiting') return timer === turn || (isHeld && (isAway || isCovered))
  if (step === 'failed') return sheet === turn
  if (step === 'paid') return timer === turn || sheet === turn
  if (step === 'connecting') return timer === turn || isOpened
  return step === 'left' || step === 'addingChain' || question !== ''
}

/** Two worlds are the same when the same events can follow in both. The numbers of their turns don't matter. */
function keyOf({ payment, timer, question, sheet, mayPay, isFree, isPaid }: World): string {
  const { turn, text: _, payer, usedRules, wasAsked, ...rest } = payment
  const isOpen = [
    timer === turn,
    sheet === turn,
    mayPay,
    isFree,
    isPaid,
    payment.step === 'paying' && wasAsked,
  ]
  return [
    ...Object.keys(rest),
    ...Object.values(rest),
    payer?.address,
    ...usedRules,
    question,
    ...isOpen,
  ].join()
}

const PARTS = Object.keys(start) as (keyof World)[]
/** Most events change nothing. This comparison finds that out faster than `keyOf`. */
const isSame = (one: World, other: World) => PARTS.every(part => one[part] === other[part])

interface Place {
  world: World
  event?: PaymentEvent
  from?: Place
}

const pathTo = ({ event, from }: Place): string => (from && event ? `${pathTo(from)} ${event.type}` : '')

function walk(flow: Flow, payer: Payer) {
  const seen = new Set<string>()
  const reached = new Set<string>()
  const places: Place[] = [{ world: start }]
  // The loop adds to this list while it runs, so it finds the shortest paths first.
  for (const from of places) {
    const { step, failure } = from.world.payment
    reached.add(failure && step === 'failed' ? failure : step)
    if (!chevronRight(from.world, flow)) throw new Error(`no way on:${pathTo(from)}`)
    for (const event of possible(from.world, payer)) {
      try {
        const world = happen(from.world, event, flow)
        if (isSame(world, from.world)) continue
        const key = keyOf(world)
        if (!seen.has(key)) places.push({ world, event, from })
        seen.add(key)
      } catch (cause) {
        throw new Error(`${(cause as Error).message}:${pathTo({ world: start, event, from })}`, { cause })
      }
    }
  }
  return reached
}

const payers: Payer[] = [
  { way: 'walletConnect', address: OWN, isMetaMask: true },
  { way: 'phantom', address: OWN },
  { way: 'hand', address: OWN },
]

test.each(Object.entries(flows))(
  'on every path of %s nothing is paid twice, and a button leads on',
  (_, flow) => {
    for (const payer of payers) {
      const canPay = payer.way === 'walletConnect' || (payer.way === 'phantom' && flow.hasOrder)
      expect(walk(flow, payer).has('paid')).toBe(canPay)
    }
  },
)

test('a refusal says nothing about an earlier request that was never answered', () => {
  const paying: Payment = {
    ...initialPayment,
    step: 'paying',
    order: 1,
    hasBegun: true,
    isAsked: true,
    payer: payers[0],
    account: OWN,
  }
  const backAfterRefusal = (wasAsked: boolean) => {
    const [refused] = paymentReducer(
      { ...paying, wasAsked },
      { type: 'refused', turn: 0, text: '' },
      flows.bridgeTopUp,
    )
    return paymentReducer(refused, { type: 'back' }, flows.bridgeTopUp)[0].step
  }
  expect(backAfterRefusal(true)).toBe('left')
  expect(backAfterRefusal(false)).toBe('waiting')
})
