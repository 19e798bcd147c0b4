import { FlatList, StyleSheet, View } from 'react-native'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { calcDesignSize } from '@/ui/tokens'
import { getWalletImageUrl } from '../walletImages'
import { AccountCard } from './AccountCard'
import { NoWallets } from './NoWallets'
import { useWalletsList } from './useWalletsList'

/** Here the customer picks the linked wallet that the home, top-ups and sales use. */
export function WalletsModal() {
  const { headerTitle, mainButtonProps, data, isLoading, ...list } = useWalletsList()
  const setSelectedWallet = useWalletStore.use.setSelectedWallet()
  const { goBack } = useScreenNavigation()
  return (
    <PageLayout modalProps={{ headerTitle }} mainButtonProps={mainButtonProps} hideFooterBackground>
      {isLoading ? (
        <LoadingList />
      ) : (
        <FlatList
          data={data}
          keyExtractor={({ id }, index) => id ?? String(index)}
          renderItem={({ item }) => (
            <AccountCard
              wallet={item}
              imageUrl={getWalletImageUrl(item, list.walletInfoList)}
              currency={list.walletEuroQuoteAsset?.symbol}
              isSelected={item.address === list.selectedWallet?.address}
              onPress={() => {
                setSelectedWallet(item)
                goBack()
              }}
            />
          )}
          ItemSeparatorComponent={Gap}
          ListEmptyComponent={NoWallets}
          alwaysBounceVertical={false}
          showsVerticalScrollIndicator={false}
        />
      )}
    </PageLayout>
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({ gap: { height: calcDesignSize(8) } })
