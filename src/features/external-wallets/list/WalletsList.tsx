import { StyleSheet, View } from 'react-native'
import { trimWalletAddress } from '@/ui/format/numbers'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { calcDesignSize } from '@/ui/tokens'
import { getWalletImageUrl } from '../walletImages'
import { AccountCard } from './AccountCard'
import { NoWallets } from './NoWallets'
import { useWalletsList } from './useWalletsList'

/** The linked wallets. The customer can unlink one or add another. */
export function WalletsList() {
  const { headerTitle, leftButtonProps, rightButtonProps, isLoading, ...list } = useWalletsList()
  return (
    <PageLayout
      headerTitle={headerTitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
      scrollEnabled
    >
      {isLoading ? (
        <LoadingList />
      ) : list.data?.length ? (
        <View style={styles.cards}>
          {list.data.map((wallet, index) => (
            <AccountCard
              key={wallet.id ?? index}
              wallet={wallet}
              imageUrl={getWalletImageUrl(wallet, list.walletInfoList)}
              currency={list.walletEuroQuoteAsset?.symbol}
            >
              <Button
                type="secondary"
                buttonText="Unlink"
                buttonTextSize={17}
                rightIcon={buttonIcon('unlink', 'blue-50')}
                buttonCustomStyle={styles.unlink}
                onPress={() => list.handleUnlink(wallet.address)}
                testID={wallet.verified ? undefined : `unlink-${trimWalletAddress(wallet.address)}`}
              />
            </AccountCard>
          ))}
        </View>
      ) : (
        <NoWallets />
      )}
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  cards: { gap: calcDesignSize(8) },
  unlink: { width: '100%' },
})
