import { isSameAddress } from '@/features/customer/linked-wallets/externalWalletModel'
import type { Flow, Place, WalletProtocol } from './flows'

/**
 * How an order is paid by a wallet of another app:
 *
 *     idle ─► ordering ─► checking ─► connecting ─► preparing ─► paying ─► paid ─► left
 *
 * Between two of them lies "waiting": a written pause, or the time until the review is in front again. Whatever fails
 * leads to "failed", whose sheet has the ways on. Three rules hold on every path, and the test walks all of them:
 *
 * - An order is paid once, and again only after the wallet itself has refused, or after the customer has read that
 *   nobody knows whether it has paid.
 * - Only the chosen wallet pays.
 * - There is always a button that leads on.
 *
 * Every question has a number, its turn. An answer to an older one, and a timer that runs late, change nothing.
 */
export interface Payment {
  step: Step
  turn: number
  /** What follows the pause. */
  paymentReducer?: Action
  /** The pause is over, but the review is not in front. */
  isHeld: boolean
  failure?: Failure
  text?: string
  payer?: Payer
  /** The account that is connected now. */
  account?: string
  /** How many orders were placed here. The last one is paid. */
  order: number
  /** From the press of the main button until the attempt has ended. */
  hasBegun: boolean
  /** A wallet has been asked to pay and has not refused: it may have paid. */
  isAsked: boolean
  /** The same before the last request, which may not have reached the wallet. */
  wasAsked: boolean
  /** The wallet app has been opened. */
  isOpened: boolean
  usedRules: Rule[]
  registration: 'none' | 'awaited' | 'late' | 'over'
  isAway: boolean
  /** Another screen lies over the review, or the PIN is due. */
  isCovered: boolean
}

export type Step =
  | 'idle'
  | 'waiting'
  | 'ordering'
  | 'checking'
  | 'connecting'
  | 'preparing'
  | 'paying'
  | 'addingChain'
  | 'failed'
  | 'linking'
  | 'paid'
  | 'left'

/** What the app does next by itself. */
type Action = 'order' | 'check' | 'open' | 'prepare' | 'send' | 'tell'

type Rule = 'addChain' | 'askAgain'

export type Failure =
  | 'notOrdered'
  | 'unusable'
  | 'notConnected'
  | 'timeout'
  | 'wrongWallet'
  | 'notLinked'
  | 'refused'
  | 'network'
  | 'noHash'
  | 'unanswered'

export interface Payer {
  /** "hand": the app cannot ask this wallet. */
  way: WalletProtocol | 'hand'
  address: string
  isMetaMask?: boolean
}

export type PaymentEvent =
  | { type: 'pressed'; payer: Payer }
  | { type: 'ordered'; turn: number; isUsable: boolean }
  | { type: 'notOrdered'; turn: number; text?: string }
  /** Whether the token's chain is one that the app can ask wallets for. */
  | { type: 'checked'; turn: number; isKnown: boolean }
  | { type: 'opened'; turn: number }
  | { type: 'notConnected'; turn: number; text?: string }
  /** By itself: a code is kept ready all the time. */
  | { type: 'pairingFailed'; text: string }
  | { type: 'connected'; address: string }
  | { type: 'disconnected' }
  | { type: 'prepared'; turn: number }
  /** Something failed before the wallet had the request to pay. */
  | { type: 'notAsked'; turn: number; text: string }
  /** By the wallet itself. */
  | { type: 'refused'; turn: number; text: string }
  | { type: 'unanswered' | 'noHash'; turn: number }
  /** However late. */
  | { type: 'paid'; order: number; txId: string }
  | { type: 'registered'; order: number }
  | { type: 'chainAdded' | 'chainNotAdded' }
  | { type: 'linked'; turn: number; address: string }
  | { type: 'notLinked'; turn: number; text?: string }
  | { type: 'timeUp'; turn: number }
  /** The buttons of a failure's sheet; "closed" is any other way to close it, or the success sheet. */
  | { type: 'tryAgain' | 'byHand' | 'restart' | 'link' | 'closed'; turn: number }
  | { type: 'stepsClosed'; to: Place }
  | { type: 'back' | 'gone' | 'appLeft' | 'appReturned' | 'covered' | 'uncovered' }

export type Rows = 'first' | 'notConnected' | 'signing' | 'refused' | 'network' | 'signed'

export type Effect =
  | { type: 'order' | 'check' | 'open' | 'prepare' | 'send' | 'link' | 'celebrate'; turn: number }
  | { type: 'wait'; turn: number; ms: number }
  | { type: 'tell'; turn: number; failure: Failure; text?: string }
  /** Ends the session, or forgets Phantom's key. */
  | { type: 'letGo' | 'addChain' | 'payByHand' }
  | { type: 'rows'; rows: Rows }
  | { type: 'showSteps'; to: Place }
  | { type: 'register'; order: number; txId: string }
  | { type: 'go'; to: Place }
  /** Whether the next return to the app is one from the wallet, which asks for no PIN. */
  | { type: 'skipPinOnReturn'; isOn: boolean }

type Result = [Payment, Effect[]]

/** All in milliseconds. */
const WAITS = {
  beforeOpening: 1000,
  beforeSending: 750,
  beforeFailure: 3000,
  /** Until there is a code for the wallet app, and the app is open. */
  opening: 30_000,
  /** After a return to the app or to the review, without an answer. */
  afterReturn: 4000,
  again: { walletConnect: 500, phantom: 1000 },
  afterAppFault: 2000,
  afterAddedChain: 1000,
  registration: 10_000,
}

const UNKNOWN_ERROR = 'An unknown RPC error occurred'
/** A fault of MetaMask that has nothing to do with the payment. */
const APP_FAULT = 'MetaMetrics.getInstance().createEventBuilder is not a function'
const NOT_SWITCHED = 'Failed to switch to chain'

export const initialPayment: Payment = {
  step: 'idle',
  turn: 0,
  isHeld: false,
  order: 0,
  hasBegun: false,
  isAsked: false,
  wasAsked: false,
  isOpened: false,
  usedRules: [],
  registration: 'none',
  isAway: false,
  isCovered: false,
}

const to = (payment: Payment, step: Step, changes: Partial<Payment> = {}): Payment => ({
  ...payment,
  paymentReducer: undefined,
  failure: undefined,
  text: undefined,
  isHeld: false,
  isOpened: false,
  ...changes,
  step,
  turn: payment.turn + 1,
})

const add = ([payment, effects]: Result, ...first: Effect[]): Result => [payment, [...first, ...effects]]

const rows = (name: Rows): Effect => ({ type: 'rows', rows: name })

const wayOf = ({ payer }: Payment): WalletProtocol => (payer?.way === 'phantom' ? 'phantom' : 'walletConnect')

const isPayerConnected = ({ payer, account }: Payment) => isSameAddress(account, payer?.address)

function pause(payment: Payment, ms: number, paymentReducer: Action, changes: Partial<Payment> = {}): Result {
  const waiting = to(payment, 'waiting', { ...changes, paymentReducer })
  return [waiting, [{ type: 'wait', turn: waiting.turn, ms }]]
}

const steps: Record<Exclude<Action, 'tell'>, Step> = {
  order: 'ordering',
  check: 'checking',
  open: 'connecting',
  prepare: 'preparing',
  send: 'paying',
}

function act(payment: Payment, action: Action): Result {
  if (action === 'tell') {
    const { failure = 'refused', text } = payment
    const failed = to(payment, 'failed', { failure, text })
    return [failed, [{ type: 'tell', turn: failed.turn, failure, text }]]
  }
  // A wallet app in front may be asked at once to pay, when it has just switched the chain.
  if (payment.isCovered || (payment.isAway && action !== 'send')) {
    // What was prepared long ago may be out of date.
    return [
      to(payment, 'waiting', { paymentReducer: action === 'send' ? 'prepare' : action, isHeld: true }),
      [],
    ]
  }
  // By an earlier request, while the review was not in front.
  if (action === 'open' && payment.account) return meet(payment)
  const isPaying = action === 'prepare' || action === 'send'
  if (isPaying && !isPayerConnected(payment)) return handOver(payment)

  const asked = action === 'send' ? { isAsked: true, wasAsked: payment.isAsked } : {}
  const acting = to(payment, steps[action], asked)
  const { turn } = acting
  const limit: Effect[] = action === 'open' ? [{ type: 'wait', turn, ms: WAITS.opening }] : []
  return [acting, [...limit, { type: action, turn }]]
}

/** Whatever is connected is let go, and the wallet app opened. */
function handOver(payment: Payment, ...shown: Effect[]): Result {
  const cleared = { account: undefined, usedRules: [] }
  return add(pause(payment, WAITS.beforeOpening, 'open', cleared), { type: 'letGo' }, rows('first'), ...shown)
}

const handOverWithSteps = (payment: Payment, flow: Flow, closed: 'steps' | 'restartedSteps' = 'steps') =>
  handOver(payment, { type: 'showSteps', to: flow.leadsTo[wayOf(payment)][closed] })

const sendSoon = (payment: Payment) =>
  add(pause(payment, WAITS.beforeSending, 'prepare', { usedRules: [] }), rows('signing'))

function begin(payment: Payment, flow: Flow): Result {
  if (!isPayerConnected(payment)) return handOverWithSteps(payment, flow)
  return wayOf(payment) === 'phantom' ? act({ ...payment, usedRules: [] }, 'prepare') : sendSoon(payment)
}

const end = (payment: Payment, ...effects: Effect[]): Result => [
  to(payment, 'idle', { hasBegun: false, usedRules: [] }),
  effects,
]

const shownAs: Partial<Record<Failure, Rows>> = {
  notConnected: 'notConnected',
  timeout: 'notConnected',
  wrongWallet: 'notConnected',
  refused: 'refused',
  noHash: 'refused',
  network: 'network',
}

function fail(payment: Payment, failure: Failure, text?: string): Result {
  const failed = shownAs[failure]
  if (!failed) return act({ ...payment, failure, text }, 'tell')
  return add(pause(payment, WAITS.beforeFailure, 'tell', { failure, text }), rows(failed))
}

/** The main button can be pressed again at once. */
function failOrder(payment: Payment, failure: Failure, text?: string): Result {
  const [ended] = end(payment)
  return [ended, [rows('first'), { type: 'tell', turn: ended.turn, failure, text }]]
}

function leave(payment: Payment, flow: Flow, wanted: Place): Result {
  const place = flow.hasOrder && payment.order === 0 ? 'review' : wanted
  if (place === 'review') return end(payment)
  return [to(payment, 'left'), [{ type: 'go', to: place }]]
}

/** The customer closes something without a choice. While the wallet may have paid, no way leads back to the review. */
const leaveClosed = (payment: Payment, flow: Flow, place: Place) =>
  leave(payment, flow, payment.isAsked ? 'details' : place)

/** A wallet has connected while one is awaited. */
function meet(payment: Payment): Result {
  if (payment.isAway) return [payment, []]
  if (!payment.hasBegun) return end(payment)
  return isPayerConnected(payment) ? sendSoon(payment) : fail(payment, 'wrongWallet')
}

/** The payment did not go out. MetaMask has two faults that the app can get round, each once. */
function refuse(payment: Payment, text: string, flow: Flow): Result {
  const { payer, usedRules } = payment
  const may = (rule: Rule, reason: string) =>
    payer?.isMetaMask && text.includes(reason) && !usedRules.includes(rule)
  if (may('addChain', UNKNOWN_ERROR)) {
    return [to(payment, 'addingChain', { usedRules: [...usedRules, 'addChain'] }), [{ type: 'addChain' }]]
  }
  if (may('askAgain', APP_FAULT)) {
    return pause(payment, WAITS.afterAppFault, 'prepare', { usedRules: [...usedRules, 'askAgain'] })
  }
  const isNetwork = text.includes(NOT_SWITCHED) || text.includes(UNKNOWN_ERROR)
  // Phantom's own words are for the customer, those of the other wallets are for the log.
  if (wayOf(payment) === 'phantom') return fail(payment, 'refused', text)
  return fail(payment, isNetwork && flow.hasNetworkSheet ? 'network' : 'refused')
}

/** Phantom was never reached: there is nothing to be seen in the steps. */
const fallThrough = (payment: Payment, text: string, flow: Flow): Result =>
  wayOf(payment) === 'phantom'
    ? act({ ...payment, failure: 'refused', text }, 'tell')
    : refuse(payment, text, flow)

const failForChain = (payment: Payment, flow: Flow) =>
  fail(payment, flow.hasNetworkSheet ? 'network' : 'refused')

const isAboutConnection = ({ failure }: Payment) =>
  failure === 'notConnected' || failure === 'timeout' || failure === 'wrongWallet'

function celebrate(payment: Payment): Result {
  const paid = to(payment, 'paid', { registration: 'over' })
  return [paid, [{ type: 'celebrate', turn: paid.turn }]]
}

type Table = {
  [At in Step]?: {
    [Type in PaymentEvent['type']]?: (
      payment: Payment,
      event: Extract<PaymentEvent, { type: Type }>,
      flow: Flow,
    ) => Result | undefined
  }
}

const resume = (payment: Payment): Result | undefined =>
  payment.isHeld && payment.paymentReducer ? act(payment, payment.paymentReducer) : undefined

/** The wallet has connected while the app was away, and after the time for it was over. */
const meetLate = (payment: Payment): Result | undefined =>
  payment.account && (payment.failure === 'notConnected' || payment.failure === 'timeout')
    ? meet(payment)
    : undefined

/** Nothing more may come: meanwhile the wallet may have connected for another screen. */
function waitAfterReturn(payment: Payment): Result | undefined {
  if (payment.account) return meet(payment)
  if (!payment.isOpened) return undefined
  const connecting = to(payment, 'connecting', { isOpened: true })
  return [connecting, [{ type: 'wait', turn: connecting.turn, ms: WAITS.afterReturn }]]
}

const table: Table = {
  idle: {
    pairingFailed: (payment, { text }) =>
      payment.isCovered ? undefined : fail(payment, 'notConnected', text),
  },

  waiting: {
    timeUp: payment => payment.paymentReducer && act(payment, payment.paymentReducer),
    uncovered: resume,
    appReturned: payment => resume(payment) ?? meetLate(payment),
    connected: payment => (isAboutConnection(payment) ? meet(payment) : undefined),
    chainNotAdded: (payment, _, flow) =>
      payment.paymentReducer === 'prepare' && payment.usedRules.includes('addChain')
        ? failForChain(payment, flow)
        : undefined,
    stepsClosed: (payment, { to: place }, flow) =>
      payment.paymentReducer === 'open' ? leaveClosed(payment, flow, place) : undefined,
  },

  ordering: {
    ordered(payment, { isUsable }, flow) {
      if (!isUsable) return failOrder(payment, 'unusable')
      const ordered = { ...payment, order: payment.order + 1 }
      const way = payment.payer?.way
      if (way === 'hand' || (way === 'phantom' && !flow.hasOrder)) return end(ordered, { type: 'payByHand' })
      return way === 'phantom' ? begin(ordered, flow) : act(ordered, 'check')
    },
    notOrdered: (payment, { text }) => failOrder(payment, 'notOrdered', text),
  },

  checking: {
    checked: (payment, { isKnown }, flow) =>
      isKnown ? begin(payment, flow) : end(payment, { type: 'payByHand' }),
    notConnected: (payment, { text }) => fail(payment, 'notConnected', text),
  },

  connecting: {
    opened: payment => [to(payment, 'connecting', { isOpened: true }), []],
    // The wallet app opens once the review is back.
    covered: payment => (payment.isOpened ? undefined : act(payment, 'open')),
    notConnected: (payment, { text }) => fail(payment, 'notConnected', text),
    pairingFailed: (payment, { text }) =>
      wayOf(payment) === 'walletConnect' ? fail(payment, 'notConnected', text) : undefined,
    timeUp: payment => fail(payment, payment.isOpened ? 'timeout' : 'notConnected'),
    connected: meet,
    appReturned: waitAfterReturn,
    uncovered: waitAfterReturn,
    stepsClosed: (payment, { to: place }, flow) => leaveClosed(payment, flow, place),
  },

  preparing: {
    prepared: payment => act(payment, 'send'),
    notAsked: (payment, { text }, flow) => fallThrough(payment, text, flow),
    chainNotAdded: (payment, _, flow) => failForChain(payment, flow),
    disconnected: payment => fail(payment, 'refused'),
  },

  addingChain: {
    // Whoever has the wallet on another device never leaves the app.
    chainAdded: payment => (payment.isAway ? undefined : pause(payment, WAITS.afterAddedChain, 'prepare')),
    appReturned: payment => pause(payment, WAITS.afterAddedChain, 'prepare'),
    chainNotAdded: (payment, _, flow) => failForChain(payment, flow),
    disconnected: payment => fail(payment, 'refused'),
  },

  paying: {
    // An earlier request that was never answered is not refused by this.
    refused: (payment, { text }, flow) => refuse({ ...payment, isAsked: payment.wasAsked }, text, flow),
    notAsked: (payment, { text }, flow) => fallThrough({ ...payment, isAsked: payment.wasAsked }, text, flow),
    unanswered: payment => fail(payment, 'unanswered'),
    disconnected: payment => fail(payment, 'unanswered'),
    noHash: payment => fail(payment, 'noHash'),
  },

  failed: {
    tryAgain(payment, _, flow) {
      if (payment.payer?.way === 'hand' || !payment.payer) return end(payment)
      if (isAboutConnection(payment)) return handOver(payment)
      if (payment.failure === 'unanswered' || !isPayerConnected(payment))
        return handOverWithSteps(payment, flow)
      const paused = pause(payment, WAITS.again[wayOf(payment)], 'prepare', { usedRules: [] })
      return add(paused, rows('signing'))
    },
    restart: (payment, _, flow) => handOverWithSteps(payment, flow, 'restartedSteps'),
    link(payment) {
      const linking = to(payment, 'linking')
      return [linking, [{ type: 'link', turn: linking.turn }]]
    },
    byHand: (payment, _, flow) => leave(payment, flow, 'byHand'),
    closed(payment, _, flow) {
      const { failure = 'refused' } = payment
      if (failure === 'unanswered' || failure === 'noHash') return leave(payment, flow, 'details')
      const closed = failure in flow.leadsTo.phantom ? (failure as 'refused') : 'refused'
      return leaveClosed(payment, flow, flow.leadsTo[wayOf(payment)][closed])
    },
    connected: payment => (isAboutConnection(payment) ? meet(payment) : undefined),
    appReturned: meetLate,
  },

  linking: {
    linked(payment, { address }, flow) {
      const { payer } = payment
      const linked = { ...payment, payer: payer && { ...payer, address } }
      return flow.afterLinking === 'order' ? act(linked, 'order') : begin(linked, flow)
    },
    notLinked: (payment, { text }) => fail(payment, 'notLinked', text),
  },

  paid: {
    timeUp(payment, _, flow) {
      if (flow.hasOrder || payment.registration !== 'awaited') return celebrate(payment)
      const late = to(payment, 'paid', { registration: 'late' })
      return [late, [{ type: 'wait', turn: late.turn, ms: WAITS.registration }]]
    },
    registered: payment =>
      payment.registration === 'late' ? celebrate(payment) : [{ ...payment, registration: 'over' }, []],
    closed: (payment, _, flow) => leave(payment, flow, flow.leadsTo[wayOf(payment)].paid),
  },
}

/** While one of these lasts, the customer may be in the wallet app. */
const AWAITED: Step[] = ['connecting', 'preparing', 'paying', 'addingChain']

/** What an event says of the world, whatever the step. */
function learn(payment: Payment, event: PaymentEvent): Payment {
  switch (event.type) {
    case 'connected':
      return { ...payment, account: event.address }
    case 'disconnected':
      return { ...payment, account: undefined }
    case 'appLeft':
    case 'appReturned':
      return { ...payment, isAway: event.type === 'appLeft' }
    case 'covered':
    case 'uncovered':
      return { ...payment, isCovered: event.type === 'covered' }
  }
  return payment
}

/** There is a hash: from now on nothing is sent again for this order. */
function finish(payment: Payment, { order, txId }: { order: number; txId: string }, flow: Flow): Result {
  const register: Effect = { type: 'register', order, txId }
  if (order !== payment.order || payment.step === 'left' || payment.step === 'paid')
    return [payment, [register]]
  const paid = to(payment, 'paid', { hasBegun: true, isAsked: true, registration: 'awaited' })
  const ms = flow.successAfter[wayOf(payment)]
  const shown: Effect[] = wayOf(payment) === 'phantom' ? [] : [rows('signed')]
  return [paid, [register, ...shown, { type: 'wait', turn: paid.turn, ms }]]
}

/** What an event makes of a payment, and what the app does then, in this order. */
export function paymentReducer(last: Payment, event: PaymentEvent, flow: Flow): Result {
  if ('turn' in event && event.turn !== last.turn) return [last, []]
  if (event.type === 'paid') return finish(last, event, flow)
  if (last.step === 'left') return [last, []]

  const payment = learn(last, event)
  if (event.type === 'gone') return [to(payment, 'left'), []]
  if (event.type === 'back') {
    // The order is there by then, and its chain may be looked up for long.
    const isLeft = payment.isAsked || payment.step === 'checking'
    return isLeft ? leave(payment, flow, 'details') : [payment, []]
  }
  if (event.type === 'pressed') {
    return payment.hasBegun ? [payment, []] : act({ ...payment, payer: event.payer, hasBegun: true }, 'order')
  }

  const transition = table[payment.step]?.[event.type] as
    ((payment: Payment, event: PaymentEvent, flow: Flow) => Result | undefined) | undefined
  const result = transition?.(payment, event, flow) ?? [payment, []]
  if (event.type === 'appLeft' && AWAITED.includes(payment.step)) {
    return add(result, { type: 'skipPinOnReturn', isOn: true })
  }
  return event.type === 'appReturned' ? add(result, { type: 'skipPinOnReturn', isOn: false }) : result
}
