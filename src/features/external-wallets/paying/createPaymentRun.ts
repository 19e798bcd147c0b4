import { createStore } from 'zustand/vanilla'
import { isSameAddress, type WalletListing } from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { onAppStateChange } from '@/platform/appState'
import { setBackgroundTimeout } from '@/platform/backgroundTimer'
import { loadEvm, type Evm } from '@/platform/evm'
import type { Chain } from '@/platform/evm/client'
import { logger } from '@/services/log/logger'
import { showThen } from '@/services/messageSheet/showThen'
import { reset } from '@/services/navigation/navigate'
import type { RouteStep } from '@/services/navigation/routeParams'
import { ROUTES } from '@/services/navigation/routes'
import { lock } from '@/services/session/lock'
import { askPinOnReturn, skipPinOnReturn } from '@/services/session/pinOnReturn'
import { getAccountBalances } from '../linkedWalletsApi'
import { ClientCtrl, WcConnectionCtrl } from '../wallet-connect-modal/controllers/connectionCtrls'
import { endSession } from '../wallet-connect-modal/endSession'
import {
  isPaymentPending,
  trackPendingPayment,
  pendingPaymentMessage,
  clearPaymentIfSettled,
} from '../wallet-connect-modal/pendingPayment'
import type { LinkedWalletPaymentProps } from './contract'
import { createEvmWallet, type Outcome } from './evmWallet'
import { flows, type Place } from './flows'
import { linkWallet } from './linkWallet'
import {
  paymentReducer,
  initialPayment,
  type Effect,
  type Payer,
  type Payment,
  type PaymentEvent,
  type Rows,
} from './paymentMachine'
import { failureSheet, successSheet } from './paymentSheets'
import { createPhantomWallet } from './phantomWallet'
import { completeTransfer, type CompleteTransfer } from './transfer'

/** The properties and callbacks of the review's latest render. */
export interface PaymentTools {
  props: LinkedWalletPaymentProps
  showRows: (rows: Rows) => void
  showSteps: (onDismissAction: () => void) => void
  setOrderOfSteps: (order: TransactionGroup) => void
  /** Runs the steps only if the review is in front. If the PIN is due, they wait for it. */
  whileInFront: (steps: () => void) => void
  refreshMoney: () => void
  refreshWallets: () => void
}

/** Sends the prepared payment request to the wallet. A payment can still be reported after a failure. */
type RequestPayment = (report: (outcome: Outcome) => void) => Promise<void>

interface Run {
  payment: Payment
  order?: TransactionGroup
  /** The request that places the order is in flight. A customer who leaves now would not learn of the order. */
  isPlacing: boolean
  /** The wallet app to open. */
  selectedWalletInfo: WalletListing | null
}

/**
 * Effects that the customer sees. They wait until the review is in front. `paymentMachine.ts` itself holds back those
 * that open the wallet app.
 */
const VISIBLE_EFFECTS: Effect['type'][] = ['showSteps', 'showFailure', 'showSuccess', 'payByHand', 'go']

/** `getChainById` returns Ethereum for an unknown id, so compare the ids. */
function chainOf({ getChainById }: Evm, chainId: number | undefined): Chain | undefined {
  const chain = getChainById(chainId)
  return chain.id === chainId ? chain : undefined
}

/** For a review that closes while the customer is in the wallet app: the next return asks for no PIN, later ones do. */
function askPinAfterNextReturn() {
  const stop = onAppStateChange(state => {
    if (state !== 'active') return
    stop()
    askPinOnReturn()
  })
}

/**
 * Carries out the effects of `paymentMachine.ts`. It outlives the review, because a payment that the wallet confirms
 * later still has to be registered.
 */
export function createPaymentRun(flowName: LinkedWalletPaymentProps['flow'], initialTools: PaymentTools) {
  const flow = flows[flowName]
  let tools = initialTools
  const store = createStore<Run>()(() => ({
    payment: initialPayment,
    isPlacing: false,
    selectedWalletInfo: null,
  }))
  /** The index is `Payment.order`. For a direct top-up the entries are undefined. */
  const orders: (TransactionGroup | undefined)[] = []
  /** The account that has paid each order. */
  const senders: string[] = []
  let listing: WalletListing | undefined
  let chain: Chain | undefined
  let phantom: ReturnType<typeof createPhantomWallet> | undefined
  let requestPayment: RequestPayment | undefined
  let evmWallet: ReturnType<typeof createEvmWallet> | undefined
  let deposit: TransactionGroup | undefined
  /** Why the last request to the wallet failed, for the log. */
  let failure: unknown
  /** The last effect that the customer could not see. It is shown when the review is in front again. */
  let missedEffect: Effect | undefined
  /** Another screen covers the review. */
  let isReviewCovered = false
  let stopTimer = () => {}
  let stopOpening = () => {}

  const current = () => store.getState().payment
  const currentOrder = () => orders[current().order]
  const transferOf = (order: TransactionGroup | undefined) =>
    completeTransfer(tools.props.transferOf(order), current().payer?.protocol === 'phantom')

  function dispatch(event: PaymentEvent) {
    const [payment, effects] = paymentReducer(current(), event, flow)
    if (payment !== current()) store.setState({ payment })
    for (const effect of effects) {
      if (VISIBLE_EFFECTS.includes(effect.type)) show(effect)
      else carryOut(effect)
    }
  }

  function show(effect: Effect) {
    missedEffect = effect
    tools.whileInFront(() => {
      missedEffect = undefined
      if (!('turn' in effect) || effect.turn === current().turn) carryOut(effect)
    })
  }

  async function placeOrder(turn: number) {
    await clearPaymentIfSettled()
    if (turn !== current().turn) return
    // A new order can cancel the order that the wallet is still asked to pay.
    if (isPaymentPending()) return dispatch({ type: 'notOrdered', turn, text: pendingPaymentMessage() })
    const { props } = tools
    const chosen = useWalletStore.getState().getSelectedWallet()
    // The wallet may have been unlinked since the customer pressed the button.
    const wallet = isSameAddress(chosen?.address, current().payer?.address) ? chosen : undefined
    const placing = flow.hasOrder && wallet ? props.placeOrder?.(wallet) : undefined
    if (flow.hasOrder && !placing) return dispatch({ type: 'ordered', turn, isUsable: false })
    store.setState({ isPlacing: true })
    try {
      const order = await placing
      const isByHand = current().payer?.protocol === 'hand'
      const isUsable = isByHand ? !flow.hasOrder || !!props.transferOf(order).payee : !!transferOf(order)
      // A placed order waits for its payment, even if the wallet can't pay it.
      if (order) store.setState({ order })
      if (isUsable && turn === current().turn) orders[current().order + 1] = order
      if (order) tools.setOrderOfSteps(order)
      dispatch({ type: 'ordered', turn, isUsable })
    } catch (error) {
      // The backend may reject the order because the wallet was unlinked on another device.
      tools.refreshWallets()
      dispatch({ type: 'notOrdered', turn, text: (error as Error).message })
    } finally {
      store.setState({ isPlacing: false })
    }
  }

  async function checkChain(turn: number) {
    try {
      chain = chainOf(await loadEvm(), transferOf(currentOrder())?.chainId)
      dispatch({ type: 'checked', turn, isKnown: !!chain })
    } catch {
      dispatch({ type: 'notConnected', turn })
    }
  }

  const reportCovered = () => dispatch({ type: isReviewCovered || lock.isPinDue() ? 'covered' : 'uncovered' })

  function disconnect() {
    endSession()
    store.setState({ selectedWalletInfo: null })
    phantom?.leave()
    phantom = undefined
  }

  async function openPhantom(turn: number) {
    phantom?.leave()
    const onNotConnected = (text: string) => dispatch({ type: 'notConnected', turn: current().turn, text })
    const wallet = createPhantomWallet({
      onConnected: address => dispatch({ type: 'connected', address }),
      onNotConnected,
    })
    phantom = wallet
    try {
      await wallet.ready()
      if (turn !== current().turn) return
      dispatch({ type: 'opened', turn })
      await wallet.connect()
    } catch (error) {
      if (phantom === wallet) onNotConnected((error as Error).message)
    }
  }

  /** Opens the wallet app as soon as there is a pairing code. */
  function openWalletApp(turn: number) {
    const open = () => {
      if (turn !== current().turn) return stopOpening()
      if (!WcConnectionCtrl.state.pairingUri) return
      stopOpening()
      store.setState({ selectedWalletInfo: listing ?? null })
      dispatch({ type: 'opened', turn })
    }
    stopOpening()
    stopOpening = WcConnectionCtrl.subscribe(open)
    open()
  }

  async function prepareWallet(transfer: CompleteTransfer): Promise<RequestPayment> {
    const { account = '', payer } = current()
    if (payer?.protocol === 'phantom') {
      const wallet = phantom
      if (!wallet) throw new Error('Phantom wallet not connected')
      const transaction = await wallet.prepare(transfer)
      return report => wallet.pay(transaction, report)
    }
    const { provider } = ClientCtrl.state
    const evm = await loadEvm()
    // `checkChain` fails without a network, so the chain can still be missing here.
    chain ??= chainOf(evm, transfer.chainId)
    if (!provider || !chain) throw new Error('No wallet is connected')
    const wallet = createEvmWallet(evm, provider, chain)
    evmWallet = wallet
    await wallet.prepare()
    return async report => report(await wallet.pay(transfer, account))
  }

  async function prepare(turn: number) {
    try {
      const transfer = transferOf(currentOrder())
      if (!transfer) throw new Error('There is nothing to pay')
      const prepared = await prepareWallet(transfer)
      if (turn === current().turn) requestPayment = prepared
      dispatch({ type: 'prepared', turn })
    } catch (error) {
      failure = error
      logger.warn('Error sending transaction', { error })
      // The errors of the Solana library are too technical for the customer.
      dispatch({ type: 'notSent', turn, text: current().payer?.protocol === 'phantom' ? '' : String(error) })
    }
  }

  async function pay(turn: number) {
    const { order, account = '' } = current()
    await requestPayment?.(outcome => {
      if (outcome.type === 'paid') {
        senders[order] = account
        return dispatch({ ...outcome, order })
      }
      failure = outcome
      if (outcome.type === 'noHash') logger.error('Error sending transaction hash')
      else logger.error('Error sending transaction', { error: outcome })
      dispatch({ ...outcome, turn })
    })
  }

  const addChain = () =>
    evmWallet?.addChain().then(
      () => dispatch({ type: 'chainAdded' }),
      () => dispatch({ type: 'chainNotAdded' }),
    )

  async function link(turn: number) {
    const { account = '', payer } = current()
    try {
      await linkWallet(account, payer?.protocol === 'phantom')
      tools.refreshWallets()
      dispatch({ type: 'linked', turn, address: account })
    } catch (error) {
      dispatch({ type: 'notLinked', turn, text: (error as Error).message })
    }
  }

  /** Reports the payment to the backend. The money has been sent, so a failure here changes nothing. */
  async function register(order: number, txId: string) {
    const { props, refreshMoney } = tools
    const senderAddress = senders[order] ?? ''
    getAccountBalances(senderAddress, true).catch(() => {})
    const registered = await props.register({ txId, senderAddress }, orders[order]).catch(() => undefined)
    deposit = registered || undefined
    refreshMoney()
    dispatch({ type: 'registered', order })
  }

  function go(place: Place) {
    const order = flow.hasOrder ? currentOrder() : deposit
    const home: RouteStep = { name: ROUTES.Main }
    const details: RouteStep[] = order ? [{ name: ROUTES.TRANSACTION_DETAILS, params: order }] : []
    if (place === 'home') return reset(home)
    if (place === 'details') return reset(home, ...details)
    reset(home, ...(flow.hasOrder ? details : []), ...tools.props.screensByHand(currentOrder()))
  }

  function showFailure({ turn, failure: reason, text }: Extract<Effect, { type: 'showFailure' }>) {
    if (reason === 'network') {
      const error = new Error('Error sending transaction, network issue detected')
      void logger.recordError({
        error,
        tag: 'wallet_connection_error_sell_flow',
        extras: { error: failure, chain: chain?.name },
      })
    }
    const sheet = failureSheet({
      failure: reason,
      text,
      account: current().account,
      chainName: chain?.name,
      choose: choice => dispatch({ type: choice, turn }),
    })
    showThen(sheet, () => dispatch({ type: 'closed', turn }))
  }

  function carryOut(effect: Effect): unknown {
    switch (effect.type) {
      case 'order':
        return placeOrder(effect.turn)
      case 'check':
        return checkChain(effect.turn)
      case 'disconnect':
        return disconnect()
      case 'open':
        return current().payer?.protocol === 'phantom' ? openPhantom(effect.turn) : openWalletApp(effect.turn)
      case 'prepare':
        return prepare(effect.turn)
      case 'send':
        if (current().payer?.protocol === 'phantom') return pay(effect.turn)
        return trackPendingPayment(() => pay(effect.turn), currentOrder()?.id)
      case 'addChain':
        return addChain()
      case 'link':
        return link(effect.turn)
      case 'wait':
        stopTimer()
        stopTimer = setBackgroundTimeout(() => dispatch({ type: 'timeUp', turn: effect.turn }), effect.ms)
        return
      case 'rows':
        return tools.showRows(effect.rows)
      case 'showSteps':
        return tools.showSteps(() => dispatch({ type: 'stepsClosed', to: effect.to }))
      case 'showFailure':
        return showFailure(effect)
      case 'showSuccess':
        return showThen(successSheet(tools.props.successTitle(currentOrder())), () =>
          dispatch({ type: 'closed', turn: effect.turn }),
        )
      case 'payByHand':
        return tools.props.payByHand(currentOrder())
      case 'register':
        return register(effect.order, effect.txId)
      case 'go':
        return go(effect.to)
      case 'skipPinOnReturn':
        if (effect.isOn) skipPinOnReturn()
        else askPinOnReturn()
    }
  }

  return {
    store,
    dispatch,
    setTools(latest: PaymentTools) {
      tools = latest
    },

    /** Call it when the review comes to the front. It returns what to call when another screen covers the review. */
    resume() {
      isReviewCovered = false
      reportCovered()
      if (missedEffect) show(missedEffect)
      return () => {
        isReviewCovered = true
        reportCovered()
        // Otherwise the hidden list of wallet apps could open the app again, because all screens share its state.
        store.setState({ selectedWalletInfo: null })
      }
    },

    press(payer: Payer, walletApp?: WalletListing) {
      if (!current().hasBegun) listing = walletApp
      dispatch({ type: 'pressed', payer })
    },

    /** Listens to the PIN lock and to the app's state until the returned function is called. */
    start() {
      reportCovered()
      const stopListening = [
        lock.onChange(reportCovered),
        onAppStateChange(state => dispatch({ type: state === 'active' ? 'appReturned' : 'appLeft' })),
      ]
      return () => {
        if (current().isInBackground) askPinAfterNextReturn()
        dispatch({ type: 'gone' })
        for (const stop of stopListening) stop()
        stopTimer()
        stopOpening()
        phantom?.leave()
      }
    },
  }
}
