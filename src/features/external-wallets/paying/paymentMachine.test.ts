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

/**
 * The state of the payment, with the state of the timers, sheets and requests outside it. Together they decide which
 * events can come next.
 */
interface World {
  payment: Payment
  /** The turns whose timer or sheet is open, and the request that waits for its response. */
  timer: number
  request: Effect['type'] | ''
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
  request: '',
  sheet: -1,
  mayPay: false,
  isFree: true,
  isPaid: false,
}

const REQUESTS: Effect['type'][] = ['order', 'check', 'open', 'prepare', 'send', 'link']

/** Responses to requests that don't count any more. */
const lateResponses: PaymentEvent[] = [
  { type: 'timeUp', turn: -1 },
  { type: 'ordered', turn: -1, isUsable: true },
  { type: 'prepared', turn: -1 },
  { type: 'tryAgain', turn: -1 },
]

/** All events that can come now: from the customer, the wallet, the network and the timers. */
function possibleEvents({ payment, timer, request, sheet, mayPay }: World, payer: Payer): PaymentEvent[] {
  const { turn, order, account, isInBackground, isCovered, step } = payment
  const events: PaymentEvent[] = [
    { type: isInBackground ? 'appReturned' : 'appLeft' },
    { type: isCovered ? 'uncovered' : 'covered' },
    { type: 'connected', address: OWN.toLowerCase() },
    { type: 'connected', address: OTHER },
    { type: 'back' },
    { type: 'gone' },
    { type: 'pairingFailed', text: '' },
    { type: 'stepsClosed', to: 'home' },
    ...lateResponses,
  ]
  if (account) events.push({ type: 'disconnected' })
  if (order < 2) events.push({ type: 'pressed', payer })
  if (timer === turn) events.push({ type: 'timeUp', turn })
  if (mayPay) events.push({ type: 'paid', order, txId: 'hash' })
  if (payment.usedRules.includes('addChain')) events.push({ type: 'chainAdded' }, { type: 'chainNotAdded' })
  if (step === 'paid') events.push({ type: 'registered', order })

  const responses: Partial<Record<Effect['type'], PaymentEvent[]>> = {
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
      { type: 'notSent', turn, text: 'An unknown RPC error occurred' },
      { type: 'notSent', turn, text: '' },
    ],
    send: [
      { type: 'refused', turn, text: 'An unknown RPC error occurred' },
      { type: 'refused', turn, text: 'MetaMetrics.getInstance().createEventBuilder is not a function' },
      { type: 'refused', turn, text: '' },
      { type: 'notSent', turn, text: '' },
      { type: 'noResponse', turn },
      { type: 'noHash', turn },
    ],
    link: [
      { type: 'linked', turn, address: account ?? '' },
      { type: 'notLinked', turn },
    ],
  }
  if (request) events.push(...(responses[request] ?? []))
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

/** Applies an event, and returns the new state. Throws if money would be at risk. */
function applyEvent(world: World, event: PaymentEvent, flow: Flow): World {
  const last = world.payment
  const [payment, effects] = paymentReducer(last, event, flow)
  if (lateResponses.includes(event) && payment !== last) throw new Error('a late response counts')
  const after: World = { ...world, payment }
  if (payment.turn !== last.turn) Object.assign(after, { request: '' })

  if (event.type === 'refused' || event.type === 'notSent') after.isFree = true
  if (event.type === 'refused' || event.type === 'noHash') after.mayPay = false
  if (event.type === 'tryAgain' && last.failure === 'noResponse') after.isFree = true
  if (event.type === 'paid') Object.assign(after, { isPaid: true, mayPay: false })
  if (payment.order > last.order) Object.assign(after, { isPaid: false, mayPay: false, isFree: true })

  for (const effect of effects) {
    if (effect.type === 'wait') after.timer = effect.turn
    if (effect.type === 'showFailure' || effect.type === 'showSuccess') after.sheet = effect.turn
    if (REQUESTS.includes(effect.type)) {
      after.request = effect.type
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
function canContinue({ payment, timer, request, sheet }: World, flow: Flow): boolean {
  const { step, turn, isHeld, mayHavePaid, isInBackground, isCovered, hasBegun, isOpened, account, failure } =
    payment
  const isAwaited = step === 'connecting' || failure === 'timeout'
  if (isAwaited && account && !isInBackground) return false
  const isLeftByBack = step === 'checking' || (mayHavePaid && step !== 'left')
  if (isLeftByBack && paymentReducer(payment, { type: 'back' }, flow)[0].step !== 'left') return false
  if (step === 'idle') return !hasBegun
  if (step === 'waiting') return timer === turn || (isHeld && (isInBackground || isCovered))
  if (step === 'failed') return sheet === turn
  if (step === 'paid') return timer === turn || sheet === turn
  if (step === 'connecting') return timer === turn || isOpened
  return step === 'left' || step === 'addingChain' || request !== ''
}

/** Two states get the same key if the same events can follow in both. The numbers of their turns don't matter. */
function keyOf({ payment, timer, request, sheet, mayPay, isFree, isPaid }: World): string {
  const { turn, text: _, payer, usedRules, mayHavePaidBefore, ...rest } = payment
  const isOpen = [
    timer === turn,
    sheet === turn,
    mayPay,
    isFree,
    isPaid,
    payment.step === 'paying' && mayHavePaidBefore,
  ]
  return [
    ...Object.keys(rest),
    ...Object.values(rest),
    payer?.address,
    ...usedRules,
    request,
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
    if (!canContinue(from.world, flow)) throw new Error(`the customer cannot go on:${pathTo(from)}`)
    for (const event of possibleEvents(from.world, payer)) {
      try {
        const world = applyEvent(from.world, event, flow)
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
  { protocol: 'walletConnect', address: OWN, isMetaMask: true },
  { protocol: 'phantom', address: OWN },
  { protocol: 'hand', address: OWN },
]

test.each(Object.entries(flows))(
  'on every path of %s nothing is paid twice, and the customer can go on',
  (_, flow) => {
    for (const payer of payers) {
      const canPay = payer.protocol === 'walletConnect' || (payer.protocol === 'phantom' && flow.hasOrder)
      expect(walk(flow, payer).has('paid')).toBe(canPay)
    }
  },
)

test('a refusal says nothing about an earlier request without a response', () => {
  const paying: Payment = {
    ...initialPayment,
    step: 'paying',
    order: 1,
    hasBegun: true,
    mayHavePaid: true,
    payer: payers[0],
    account: OWN,
  }
  const backAfterRefusal = (mayHavePaidBefore: boolean) => {
    const [refused] = paymentReducer(
      { ...paying, mayHavePaidBefore },
      { type: 'refused', turn: 0, text: '' },
      flows.bridgeTopUp,
    )
    return paymentReducer(refused, { type: 'back' }, flows.bridgeTopUp)[0].step
  }
  expect(backAfterRefusal(true)).toBe('left')
  expect(backAfterRefusal(false)).toBe('waiting')
})
