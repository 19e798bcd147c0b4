import { StyleSheet, View } from 'react-native'
import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { NewWalletOption } from '@/features/external-wallets/linking/NewWalletOption'
import { AccountCard } from '@/features/external-wallets/list/AccountCard'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { useWalletStore } from '@/features/external-wallets/walletStore'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { showError } from '@/services/messageSheet/showError'
import { goBack, navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { trimWalletAddress } from '@/ui/format/numbers'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { space } from '@/ui/tokens'
import { targetOf } from '../topUpTarget'
import { useDestination } from '../useDestination'
import { navInfo } from './navInfo'

/** Goes on to the tokens of the chosen wallet, which are meant for the account that is topped up. */
function useNextStep() {
  const destination = useDestination()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()
  const { ContextualNavInfo } = useRouteParams<'MAGIC_WALLET_SELECT_WALLET'>()
  const { data: chains } = useGetAvailableChains()
  useOnFocus(() => setTopUpState('sourceToken', null))

  return () => {
    const target = targetOf(destination, chains)
    setTopUpState('props', target && { supportedCryptoCurrencyAssetBasedOnFiat: target })
    navigate(ROUTES.MAGIC_WALLET_TOPUP_SELECT_ASSET, { ContextualNavInfo })
  }
}

/** The linked wallet that a top-up comes from. It stays the selected one everywhere. */
export function MagicWalletTopUpSelectWallet() {
  const { ContextualNavInfo } = useRouteParams<'MAGIC_WALLET_SELECT_WALLET'>()
  const goOn = useNextStep()
  const { data: wallets } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showError })
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showError })
  const selected = useWalletStore(state => state.getSelectedWallet())
  const setSelectedWallet = useWalletStore.use.setSelectedWallet()

  return (
    <PageLayout
      headerTitle="Choose your wallet"
      leftButtonProps={{ ...namedBackButton, buttonCustomStyle: styles.back }}
      rightButtonProps={{
        text: selected ? trimWalletAddress(selected.address) : '',
        rightIcon: buttonIcon('arrow-right'),
        onPress: goOn,
        buttonCustomStyle: styles.on,
        testID: 'select-wallet-primary-button',
      }}
      contextualNavInfo={navInfo(ContextualNavInfo, goBack)}
      scrollEnabled
    >
      <View style={styles.wallets}>
        {wallets?.map((wallet, index) => (
          <AccountCard
            key={wallet.id ?? index}
            wallet={{
              address: wallet.address,
              walletBalance: wallet.quote_asset_symbol && wallet.walletBalance,
            }}
            imageUrl={getWalletImageUrl(wallet, listings)}
            currency={wallet.quote_asset_symbol}
            isSelected={wallet.address === selected?.address}
            onPress={() => setSelectedWallet(wallet)}
          />
        ))}
        <NewWalletOption />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  wallets: { gap: space('spacing_8'), marginTop: space('spacing_20') },
  back: { width: '34%' },
  on: { width: '63%' },
})
