import { StyleSheet, View } from 'react-native'
import { NewWalletOption } from '@/features/external-wallets/linking/NewWalletOption'
import { AccountCard } from '@/features/external-wallets/list/AccountCard'
import { getWalletImageUrl } from '@/features/external-wallets/walletImages'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { space } from '@/ui/tokens'
import { navInfo } from './navInfo'
import { useMagicWalletTopUpSelectWallet } from './useMagicWalletTopUpSelectWallet'

/** The page on which the customer picks the linked wallet that pays for a top-up. */
export function MagicWalletTopUpSelectWallet() {
  const { data: wallets, walletInfoList, selectedWallet, ...screen } = useMagicWalletTopUpSelectWallet()
  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
      contextualNavInfo={navInfo(screen.ContextualNavInfo, screen.onContextualNavPress)}
      scrollEnabled
    >
      <View style={styles.wallets}>
        {screen.isLoading && <LoadingList />}
        {wallets?.map((wallet, index) => (
          <AccountCard
            key={wallet.id ?? index}
            wallet={{
              address: wallet.address,
              walletBalance: wallet.quote_asset_symbol && wallet.walletBalance,
            }}
            imageUrl={getWalletImageUrl(wallet, walletInfoList)}
            currency={wallet.quote_asset_symbol}
            isSelected={wallet.address === selectedWallet?.address}
            onPress={() => screen.handleSelectWallet(wallet)}
          />
        ))}
        <NewWalletOption />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ wallets: { gap: space('spacing_8'), marginTop: space('spacing_20') } })
