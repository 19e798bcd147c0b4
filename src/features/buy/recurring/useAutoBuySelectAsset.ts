import { useState } from 'react'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { namedBackButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { errorAlert } from '@/ui/toasts/toasts'
import { useGetAvailableAssets } from '../assetCatalogue'
import { canHold, findAssets, defaultCoinOf, NOT_HELD, selectedFirst } from '../assetChoice'
import { useAutobuyStore, useIsMagicWalletSelected, type AutoBuyWallet } from './autoBuy'

/** The accounts of the app's own wallet, or the coins that can be bought for a linked one. */
function useTokens(wallet: AutoBuyWallet | null, isOwn: boolean) {
  const accounts = useMagicWalletStore.use.magicWalletbalances().quoteAssets
  const [tapped, tap] = useState<AvailableAsset>()
  /** Stays first in the list, whatever the customer taps later. */
  const [top, setTop] = useState<AvailableAsset | null>()
  const { data, isFetching } = useGetAvailableAssets({
    assetType: 'ASSET_TYPE_CRYPTO',
    enabled: !isOwn,
    onSuccessHandler: coins => setTop(tapped ?? defaultCoinOf(wallet, coins)),
    onErrorHandler: showError,
  })
  const tokens = isOwn ? accounts : data
  const picked = tapped ?? (isOwn ? accounts[0] : defaultCoinOf(wallet, data))
  return {
    tokens: selectedFirst(tokens, isOwn ? undefined : top),
    picked,
    tap,
    isFetching: !isOwn && isFetching,
  }
}

export function useAutoBuySelectAsset() {
  const wallet = useAutobuyStore.use.autobuySelectedWallet()
  const isOwn = useIsMagicWalletSelected()
  const { tokens, picked, tap, isFetching } = useTokens(wallet, isOwn)
  const [searchText, setSearchText] = useState('')

  const rightButtonProps: PageLayoutButtonProps = {
    text: picked?.symbol ?? '',
    rightIcon: buttonIcon('arrow-right'),
    isLoading: isFetching,
    onPress() {
      if (!picked) return errorAlert('Please select a token first')
      navigate(ROUTES.AutoBuy, { selectedAsset: picked, status: 'REVIEW', id: 'review-page' })
    },
  }
  return {
    headerTitle: 'Pick the token',
    leftButtonProps: namedBackButton,
    rightButtonProps,
    searchProps: { placeholder: 'Search tokens', onSearchTextChange: setSearchText },
    shown: findAssets(tokens, searchText),
    picked,
    isFetching,

    setSelectedAsset(token: AvailableAsset) {
      if (!isOwn && !canHold(wallet, token)) return errorAlert(NOT_HELD)
      tap(token)
    },
  }
}
