import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useLinkedWallets } from '../common/useLinkedWallets'
import { useOrderCancellation } from '../common/useOrderCancellation'
import { usePolledTransaction } from '../common/usePolledTransaction'
import { buyContent, topUpContent } from './bankOnRampContent'

export function useBankOnRamp() {
  const polled = usePolledTransaction()
  const { params, transactionInfo } = polled
  const { find, imageOf } = useLinkedWallets()
  const isTopUpFlow = params.transactionGroupType === 'MAGIC_BANK_ON_RAMP'
  const receiver = transactionInfo.destinationWallet

  const content = isTopUpFlow
    ? topUpContent(transactionInfo)
    : buyContent(transactionInfo, {
        initialAmountPaid: params.amountPaid,
        wallet: find(receiver?.id) ?? receiver,
        walletImage: imageOf(receiver),
      })

  const cancellation = useOrderCancellation({
    ...polled,
    warning: 'You’ll have to create a new order if you want redo this purchase',
    title: 'Order canceled',
    subMessage: 'Buy any other crypto with 0% fees  ',
    button: 'Buy crypto',
    openNext: () => navigate(ROUTES.BuyCrypto),
  })

  const onLearnMorePress = () =>
    navigate(ROUTES.BankTransferSteps, {
      selectedAssets: { fiat: transactionInfo.paidAsset, crypto: transactionInfo.destinationAsset },
      amountPaid: Number(transactionInfo.amountPaid),
      isSellFlow: false,
    })

  return { ...polled, ...content, ...cancellation, isTopUpFlow, onLearnMorePress }
}
