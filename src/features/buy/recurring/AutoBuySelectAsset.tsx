import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { listStyles } from '@/ui/lists/listStyles'
import { space } from '@/ui/tokens'
import { AssetCard } from './AssetCard'
import { useAutobuyStore } from './autoBuy'
import { useAutoBuySelectAsset } from './useAutoBuySelectAsset'

/**
 * The second step of a recurring buy: the token that the transfers are converted to. If the customer selects another
 * wallet, the choice of the token starts again.
 */
export function AutoBuySelectAsset() {
  const wallet = useAutobuyStore.use.autobuySelectedWallet()
  return <TokenPicker key={wallet?.address} />
}

function TokenPicker() {
  const { shown, picked, isFetching, setSelectedAsset, ...page } = useAutoBuySelectAsset()
  return (
    <PageLayout {...page} scrollEnabled>
      <View style={styles.body}>
        {isFetching ? (
          <LoadingList />
        ) : (
          <View style={shown.length > 0 && listStyles.listContentContainer}>
            {shown.map((token, index) => (
              <View key={token.id}>
                {index > 0 && <View style={listStyles.separator} />}
                <AssetCard
                  item={token}
                  isSelected={token.id === picked?.id}
                  setSelectedAsset={setSelectedAsset}
                />
              </View>
            ))}
          </View>
        )}
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ body: { marginTop: space('spacing_20') } })
