import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import type { EnrichedWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { showError } from '@/services/messageSheet/showError'
import { goBack, navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { backButton } from '@/ui/layout/backButton'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { useGetUserExternalCryptoWalletsApi } from '../linkedWalletUnits'
import { endSession } from '../wallet-connect-modal/endSession'
import { useWalletConnectModal } from '../wallet-connect-modal/useWalletConnectModal'
import { useWalletInfoAndImages } from '../walletImages'
import { useUnlinking } from './useUnlinking'

/** Shared by the list of linked wallets and the wallet picker. */
export function useWalletsList() {
  const { data: loadedWallets } = useGetUserExternalCryptoWalletsApi({
    refetchInterval: usePollUntilLoaded(),
    onErrorHandler: showError,
  })
  const storedWallets = useWalletStore.use.userWallets()
  const data: EnrichedWallet[] | null = loadedWallets ?? storedWallets
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showError })
  const selectedWallet = useWalletStore(state => state.getSelectedWallet())
  const navigation = useScreenNavigation()
  const handleUnlink = useUnlinking()
  useEndSessionOnFocus()

  return {
    headerTitle: 'Wallets',
    data,
    // The list doesn't wait for the balances.
    isLoading: !data,
    walletInfoList: Object.values(listings ?? {}),
    selectedWallet: selectedWallet ?? data?.[0],
    walletEuroQuoteAsset: useWalletStore.use.walletEuroQuoteAsset(),
    handleUnlink,
    leftButtonProps: backButton,
    rightButtonProps: {
      text: 'Add wallet',
      rightIcon: buttonIcon('plus'),
      onPress: () => navigate(ROUTES.SELECT_WALLET, { addNewWalletFlow: true }),
    },
    mainButtonProps: {
      type: 'primary' as const,
      text: 'Manage wallets',
      rightIcon: buttonIcon('settings'),
      onPress() {
        if (!navigation.isInFront()) return
        goBack()
        navigate(ROUTES.WALLETS_LIST)
      },
    },
  }
}

/** A customer who opens this page has finished with the wallet app that was connected last, so its session ends. */
function useEndSessionOnFocus() {
  const { isConnected, address, close } = useWalletConnectModal()
  useFocusEffect(
    useCallback(() => {
      if (!isConnected || !address) return
      endSession()
      close()
    }, [isConnected, address, close]),
  )
}
