import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { DRAFTED, type StepIndex } from '@/features/transactions/transactionSteps'
import { formatFiatFraction } from '@/ui/format/numbers'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { AddressValue } from '../common/AddressValue'
import { amountWithSymbol, detailDate } from '../common/detailTexts'
import { ShortId } from '../common/ShortId'
import type { TransactionStepsListItem } from '../common/TransactionSteps'
import { useLinkedWalletImage } from '../common/useLinkedWalletImage'
import { useShownGroup } from '../common/useShownGroup'

const CONFIRMING = 'Confirming transfer'
const DEPOSIT = 'Deposit in external wallet'

export const TRANSACTION_CLIENT_STATUS_INDEX: StepIndex = { [DRAFTED]: 0, [CONFIRMING]: 1, [DEPOSIT]: 2 }

const doneAt = ({ transactionSteps }: TransactionGroup, name: string) =>
  detailDate(transactionSteps?.find(({ step }) => step === name)?.date)

const stepsOf = (group: TransactionGroup): TransactionStepsListItem[] => [
  {
    icon: 'shield-check',
    title: CONFIRMING,
    selectedTitle: 'Verification by Zorvi',
    selectedDesc: 'For your safety and to comply with regulation we screen all outgoing transfers',
    desc: doneAt(group, CONFIRMING),
  },
  {
    icon: 'wallet',
    title: DEPOSIT,
    selectedTitle: 'Deposited in external wallet',
    selectedDesc: 'We’ve been notified of your transfer, it should arrive in a few minutes',
    desc: doneAt(group, DEPOSIT),
  },
]

export function useMagicWithdrawDetails() {
  const { transactionInfo, scrollViewRef, currentStep } = useShownGroup()
  const { mainAmount, mainAmountAsset, destinationCryptoWallet: recipient } = transactionInfo
  const linkedImage = useLinkedWalletImage(recipient?.address)
  const symbol = mainAmountAsset?.symbol

  const transactionInfoFirstList: ContainerListRow[] = [
    { label: 'From', value: 'Zorvi Wallet' },
    {
      label: 'To',
      valueChild: (
        <AddressValue logoUrl={linkedImage || recipient?.walletTypeLogoUrl} address={recipient?.address} />
      ),
    },
  ]
  const paymentDetailsList: ContainerListRow[] = [
    { label: 'Order ID', valueChild: <ShortId id={transactionInfo.id} /> },
    { label: 'Send', value: amountWithSymbol(mainAmount, symbol) },
    {
      label: 'Processing Fee',
      value: amountWithSymbol(transactionInfo.processingFee, symbol, formatFiatFraction),
    },
    {
      label: 'Network Fee',
      value: amountWithSymbol(transactionInfo.networkFee, transactionInfo.networkFeeAsset?.symbol),
    },
  ]

  return {
    headerTitle: ['Send', transactionInfo.digitalAssetEquivalent?.symbol].filter(Boolean).join(' '),
    transactionInfo,
    scrollViewRef,
    currentStep,
    transactionInfoFirstList,
    paymentDetailsList,
    transactionSteps: stepsOf(transactionInfo),
  }
}
