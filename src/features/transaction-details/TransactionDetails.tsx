import { Fragment, type ReactElement } from 'react'
import { byType, type TransactionTypeWithPage } from '@/features/customer/transactions/transactionModel'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'
import { BankOffRampDetails } from './bank/BankOffRampDetails'
import { BankOnRampDetails } from './bank/BankOnRampDetails'
import { MagicBridgingDetails } from './bridging/MagicBridgingDetails'
import { MagicCardAtmPaymentDetails } from './card/MagicCardAtmPaymentDetails'
import { MagicCardPaymentDetails } from './card/MagicCardPaymentDetails'
import { MagicWalletCashbackWithdraw } from './cashback/MagicWalletCashbackWithdraw'
import { MagicDepositDetails } from './deposit/MagicDepositDetails'
import { MagicP2PDetails } from './p2p/MagicP2PDetails'
import { MagicExchangeDetails } from './swap/MagicExchangeDetails'
import { MagicTradingDetails } from './swap/MagicTradingDetails'
import { MagicEarnDepositDetails } from './vault/MagicEarnDepositDetails'
import { MagicEarnWithdrawDetails } from './vault/MagicEarnWithdrawDetails'
import { MagicWithdrawDetails } from './withdraw/MagicWithdrawDetails'

const pages: Record<TransactionTypeWithPage, ReactElement> = {
  BANK_ON_RAMP: <BankOnRampDetails />,
  BANK_OFF_RAMP: <BankOffRampDetails />,
  MAGIC_BANK_ON_RAMP: <BankOnRampDetails />,
  MAGIC_BRIDGING: <MagicBridgingDetails />,
  MAGIC_WALLET_DEPOSIT: <MagicDepositDetails />,
  MAGIC_WALLET_WITHDRAW: <MagicWithdrawDetails />,
  MAGIC_WALLET_P2P: <MagicP2PDetails />,
  MAGIC_WALLET_CARD_PAYMENT: <MagicCardPaymentDetails />,
  MAGIC_WALLET_CASHBACK: <MagicWalletCashbackWithdraw />,
  MAGIC_YIELD_DEPOSIT: <MagicEarnDepositDetails />,
  MAGIC_YIELD_WITHDRAWAL: <MagicEarnWithdrawDetails />,
  MAGIC_EXCHANGE: <MagicExchangeDetails />,
  MAGIC_TRADE: <MagicTradingDetails />,
}

/**
 * The details page of one transaction. The record in the route parameters decides the type. If the page gets another
 * transaction while it is open, it mounts again.
 *
 * The page closes if the type has no details page, or if a "goToRoute" link opened it: the link could show invented
 * amounts as if they came from the backend.
 */
export function TransactionDetails() {
  const group = useRouteParams<'TRANSACTION_DETAILS'>()
  if (group.routeName) return <GoBack />
  const isCash =
    group.transactionGroupType === 'MAGIC_WALLET_CARD_PAYMENT' &&
    group.cardTransactionType === 'ATM_WITHDRAWAL'
  const details = isCash ? <MagicCardAtmPaymentDetails /> : byType(pages, group)
  return <Fragment key={group.id}>{details ?? <GoBack />}</Fragment>
}
