import { StyleSheet, View } from 'react-native'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { NewWalletOption } from '@/features/external-wallets/linking/NewWalletOption'
import { AccountCard } from '@/features/external-wallets/list/AccountCard'
import { getWalletImageUrl, useWalletInfoAndImages } from '@/features/external-wallets/walletImages'
import { showError } from '@/services/messageSheet/showError'
import { PageLayout } from '@/ui/layout/PageLayout'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { space } from '@/ui/tokens'
import { OwnWalletPicture } from './OwnWalletPicture'
import { useAutoBuySelectWallet } from './useAutoBuySelectWallet'

/** The first step of a recurring buy: the wallet that receives the tokens. */
export function AutoBuySelectWallet() {
  const { wallets, chosen, tap, isOwn, ...page } = useAutoBuySelectWallet()
  const { data: listings } = useWalletInfoAndImages({ onErrorHandler: showError })
  const currency = useWalletStore.use.walletEuroQuoteAsset()?.symbol

  return (
    <PageLayout {...page} scrollEnabled>
      <View style={styles.wallets}>
        {wallets.map(wallet => (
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
