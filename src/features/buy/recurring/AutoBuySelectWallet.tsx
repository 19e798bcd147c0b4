import { StyleSheet, View } from 'react-native'
import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { NewWalletOption } from '@/features/external-wallets/linking/NewWalletOption'
import { AccountCard } from '@/features/external-wallets/list/AccountCard'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { useWalletStore } from '@/features/external-wallets/walletStore'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { trimWalletAddress } from '@/ui/format/numbers'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { space } from '@/ui/tokens'
import { useIsOwnWallet } from './autoBuy'
import { OwnWalletPicture } from './OwnWalletPicture'
import { useWalletChoice } from './useWalletChoice'

/** The app's own wallet as one of the choices. */
function useOwnWallet() {
  const wallet = useMagicWalletStore.use.userMagicWallet()
  const euro = useMagicWalletStore.use.getEuroQuoteAsset()()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  if (!wallet?.address) return []
  const { walletId: id, address, chainId } = wallet
  const walletBalance = balances?.totalBalances?.[euro?.id ?? '']
  return [{ id, address, chainId, walletName: 'Zorvi Wallet', walletBalance }]
}

/** The first step of a recurring buy: where the tokens go. */
export function AutoBuySelectWallet() {
  const { chosen, tap } = useWalletChoice()
  const isOwn = useIsOwnWallet()
  const ownWallet = useOwnWallet()
  const { data: linkedWallets } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showError })
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showError })
  const currency = useWalletStore.use.walletEuroQuoteAsset()?.symbol

  return (
    <PageLayout
      headerTitle="Choose your wallet"
      leftButtonProps={namedBackButton}
      rightButtonProps={{
        text: isOwn(chosen) ? (chosen?.walletName ?? '') : trimWalletAddress(chosen?.address),
        rightIcon: buttonIcon('arrow-right'),
        onPress: () => navigate(ROUTES.AutoBuySelectAsset),
        testID: 'auto-buy-wallet-button',
      }}
      scrollEnabled
    >
      <View style={styles.wallets}>
        {[...ownWallet, ...(linkedWallets ?? [])].map(wallet => (
          <AccountCard
            key={wallet.address}
            wallet={wallet}
            imageUrl={getWalletImageUrl(wallet, listings)}
            currency={currency}
            own={isOwn(wallet) ? { title: 'Zorvi Wallet', picture: <OwnWalletPicture /> } : undefined}
            mark={<SelectionMark isSelected={wallet.address === chosen?.address} />}
            onPress={() => tap(wallet)}
          />
        ))}
        <NewWalletOption />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ wallets: { gap: space('spacing_8'), marginTop: space('spacing_20') } })
