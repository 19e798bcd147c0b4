import type { ExternalCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import type { RouteStep } from '@/services/navigation/routeParams'
import type { HostProps } from '../wallet-connect-modal/views/viewProps'

/**
 * A review has an order, or a plain transfer, paid by the linked wallet that the customer has chosen:
 *
 *     const payment = useLinkedWalletPayment({
 *       flow: 'sale',
 *       placeOrder: wallet => quote && postSellCrypto({ sourceWalletId: wallet.id, ... }),
 *       transferOf: order => ({ payee: order?.depositDetails?.walletAddress, amount: order?.amountPaid, token }),
 *       register: (deposit, order) => postRegisterCryptoDeposit({ ...deposit, transactionGroupId: order.id }),
 *       successTitle: order => `You’ve cashed out ${...}`,
 *       payByHand: order => replace(ROUTES.ManualSellTransfer, { orderDetails: order }),
 *       screensByHand: order => [{ name: ROUTES.ManualSellTransferModal, params: { orderDetails: order } }],
 *     })
 *     <PageLayout rightButtonProps={{ text: 'Cash out', onPress: payment.pay, isLoading: payment.isBusy }} ... />
 *     <HiddenPairing {...payment.walletConnectProps} />
 *
 * `pay` does everything from the order to the success sheet, and never pays an order twice. The review adds nothing to
 * that: no sheets, no marks for the PIN, no connecting at its mount, no handling of back presses. It asks its own
 * questions before it calls `pay`, and shows no failures of its quote while `isBusy`, nor while another screen is in
 * front. The functions given are called with what the latest drawing of the review knows.
 */
export interface LinkedWalletPaymentProps {
  /** Waits, and where buttons and closed sheets lead: see `flows.ts`. A direct top-up has no order. */
  flow: 'bridgeTopUp' | 'directTopUp' | 'sale'
  /** Nothing when the order would lead nowhere: the customer reads "Error". A failure shows as "Failed to create order". */
  placeOrder?: (wallet: ExternalCryptoWallet) => Promise<TransactionGroup> | undefined
  /** What has to be sent. Whatever is missing in it, nothing is paid. */
  transferOf: (order: TransactionGroup | undefined) => Transfer
  /** Tells the backend of the transfer; a failure is ignored. What it gives is shown once a direct top-up is paid. */
  register: (
    deposit: { txId: string; senderAddress: string },
    order: TransactionGroup | undefined,
  ) => Promise<TransactionGroup | void>
  successTitle: (order: TransactionGroup | undefined) => string
  /** Opens the page where a wallet that the app cannot ask is paid from. */
  payByHand: (order: TransactionGroup | undefined) => void
  /** What "Manual transfer" opens: over the order's details, and over the home where there is no order. */
  screensByHand: (order: TransactionGroup | undefined) => RouteStep[]
}

export interface Transfer {
  payee?: string
  /** Decimal text. It is paid to the last digit. */
  amount?: string
  token: {
    symbol?: string
    /** The contract, or the mint. */
    address?: string
    decimals?: number | string
    isNative?: boolean
    chainId?: number | string
  }
}

export interface LinkedWalletPayment {
  /** For the main button. */
  pay: () => void
  /** From the press until the attempt has ended; once the wallet has paid, for good. */
  isBusy: boolean
  /** The last order placed here. It waits for its money from then on, whatever the lists say. */
  order?: TransactionGroup
  /** For `HiddenPairing`, which keeps a code ready for the wallet app. */
  walletConnectProps: Pick<HostProps, 'handleErrors' | 'selectedWalletInfo'>
}
