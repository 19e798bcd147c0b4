import { useGetUserAutoBuyConfig } from '@/features/buy/recurring/autoBuy'
import { useGetBankAccountDetails } from '@/features/customer/banking/bankAccountApi'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { settings } from '@/platform/settings'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { popUntilAndNavigateTo } from '@/services/navigation/rootNavigation'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { TOP_UP_FLOW } from '../topUpFlow'
import { useRatingAfterTopUp } from '../useRatingAfterTopUp'
import { accountHolder } from './accountHolder'
import { BICandAddressModal } from './BICandAddressModal'

/**
 * The token to which transfers are converted automatically in the app's own wallet, if the customer has set that up.
 */
function useOwnRecurringBuy(isTopUp: boolean) {
  const wallet = useMagicWalletStore.use.userMagicWallet()
  const { data, isFetching } = useGetUserAutoBuyConfig({ enabled: isTopUp, onErrorHandler: showError })
  const isOwn = isTopUp && !!wallet?.address && data?.wallet?.address === wallet.address
  return { symbol: isOwn ? data?.asset?.symbol : undefined, isFetching }
}

export function useTransferFromBank() {
  const { selectedAssets, zorviQuote, transaction, flow } = useRouteParams<'TransferFromBank'>()
  const currency = selectedAssets?.fiat?.symbol ?? 'EUR'
  const recurringBuy = useOwnRecurringBuy(flow === TOP_UP_FLOW)
  const { displayedSymbol, symbol } = transaction?.mainAmountAsset ?? {}
  const orderedCoin = displayedSymbol || symbol
  const userKycInfo = useKycStore.use.userKycInfo()
  const showModalWithComponent = useBottomSheetModal.use.showModalWithComponent()
  const askForRating = useRatingAfterTopUp()

  const { data: details, isFetching } = useGetBankAccountDetails({
    baseAsset: currency,
    refetchInterval: usePollUntilLoaded(),
    onErrorHandler: showError,
  })

  const refList: ContainerListRow[] = [
    { label: 'Beneficiary', value: settings.BANK_BENEFICIARY_NAME },
    { label: 'IBAN', value: details?.iban, showBlurContent: !details?.iban },
  ]
  if (zorviQuote) refList.unshift({ label: 'Amount', value: `${Number(zorviQuote.total)} ${currency}` })

  function leave() {
    popUntilAndNavigateTo({
      initialRouteName: ROUTES.Main,
      navigateToRoutes: transaction ? [{ name: ROUTES.TRANSACTION_DETAILS, params: transaction }] : [],
    })
    askForRating()
  }

  const rightButtonProps: PageLayoutButtonProps = {
    text: 'I will transfer',
    rightIcon: buttonIcon('check'),
    onPress: leave,
    testID: 'transfer-from-bank-primary-button',
  }

  return {
    headerTitle: recurringBuy.symbol === 'EURA' ? 'Transfer to your account' : 'Transfer from your bank',
    leftButtonProps: backButton,
    rightButtonProps,
    refList,
    isLoading: isFetching || recurringBuy.isFetching,
    bankReferenceId: details?.bankReferenceId,
    fullName: accountHolder(userKycInfo),
    // The order can be for another coin than the recurring buy.
    cryptoSymbol: recurringBuy.symbol ? (orderedCoin ?? recurringBuy.symbol) : 'crypto',
    onBICandAddressPressHandler: () =>
      showModalWithComponent(
        <BICandAddressModal
          bicSwiftCode={details?.bicSwiftCode}
          bankName={details?.bankName}
          bankAddress={details?.bankAddress}
        />,
      ),
  }
}
