import type { RampQuote } from '@/features/customer/banking/rampApi'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { MagicWalletTopUpNetworkFeeModal } from '../MagicWalletTopUpNetworkFeeModal'

const processingFee = (currency: string): ContainerListRow => ({
  label: 'Processing Fee',
  value: `0 ${currency}`,
})

/** What is paid for money that comes from another chain. Until there is a price, the rows are still loading. */
export function bridgeRows(quote: RampQuote | undefined, currency: string): ContainerListRow[] {
  const { baseCurrencyAmount, baseCurrencyCode, realExchangeRate, networkFees, quoteCurrencyCode } =
    quote ?? {}
  const rows: ContainerListRow[] = [
    { label: 'Pay', value: `${formatCryptoFraction(baseCurrencyAmount)} ${baseCurrencyCode}` },
    { label: 'Rate', value: `1 ${baseCurrencyCode} = ${formatFiatFraction(realExchangeRate)} ${currency}` },
    processingFee(currency),
    {
      label: 'Network Fee',
      value: `${networkFees ?? '0'} ${quoteCurrencyCode}`,
      onLeftInformationPress: () =>
        useBottomSheetModal.getState().showModalWithComponent(<MagicWalletTopUpNetworkFeeModal />),
    },
  ]
  return rows.map(row => ({ ...row, isLoading: !quote }))
}

/** What is sent arrives as it is. */
export const directRows = (sent: {
  amount: string
  symbol: string
  currency: string
}): ContainerListRow[] => [
  { label: 'Pay', value: `${formatFiatFraction(sent.amount)} ${sent.symbol}` },
  processingFee(sent.currency),
]
