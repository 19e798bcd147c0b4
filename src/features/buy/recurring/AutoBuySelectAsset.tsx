import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { AvailableAsset } from '@/features/wallet/walletModel'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { namedBackButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { LoadingList } from '@/ui/lists/LoadingList'
import { listStyles } from '@/ui/lists/listStyles'
import { SelectionMark } from '@/ui/pickers/SelectionMark'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { AssetRow } from '@/ui/rows/AssetRow'
import { errorAlert } from '@/ui/toasts/toasts'
import { space } from '@/ui/tokens'
import { useGetAvailableAssets } from '../assetCatalogue'
import { canHold, findAssets, firstCoinOf, NOT_HELD, selectedFirst } from '../assetChoice'
import { useAutobuyStore, useIsMagicWalletSelected, type AutoBuyWallet } from './autoBuy'

/** The second step of a recurring buy: what the transfers become. For another wallet it starts anew. */
export function AutoBuySelectAsset() {
  const wallet = useAutobuyStore.use.autobuySelectedWallet()
  return <TokenPicker key={wallet?.address} wallet={wallet} />
}

/** The accounts of the own wallet, or the coins that can be bought for a linked one. */
function useTokens(wallet: AutoBuyWallet | null, isOwn: boolean) {
  const accounts = useMagicWalletStore.use.magicWalletbalances()?.quoteAssets ?? []
  const [tapped, tap] = useState<AvailableAsset>()
  /** First in the list, whatever is tapped later. */
  const [top, setTop] = useState<AvailableAsset | null>()
  const { data, isFetching } = useGetAvailableAssets({
    assetType: 'ASSET_TYPE_CRYPTO',
    enabled: !isOwn,
    onSuccessHandler: coins => setTop(tapped ?? firstCoinOf(wallet, coins)),
    onErrorHandler: showError,
  })
  const tokens = isOwn ? accounts : data
  const picked = tapped ?? (isOwn ? accounts[0] : firstCoinOf(wallet, data))
  return {
    tokens: selectedFirst(tokens, isOwn ? undefined : top),
    picked,
    tap,
    isFetching: !isOwn && isFetching,
  }
}

function TokenPicker({ wallet }: { wallet: AutoBuyWallet | null }) {
  const isOwn = useIsMagicWalletSelected()
  const { tokens, picked, tap, isFetching } = useTokens(wallet, isOwn)
  const [searchText, setSearchText] = useState('')
  const shown = findAssets(tokens, searchText)

  function choose(token: AvailableAsset) {
    if (token.id === picked?.id) return
    if (!isOwn && !canHold(wallet, token)) return errorAlert(NOT_HELD)
    tap(token)
  }

  function goOn() {
    if (!picked) return errorAlert('Please select a token first')
    navigate(ROUTES.AutoBuy, { selectedAsset: picked, status: 'REVIEW', id: 'review-page' })
  }

  return (
    <PageLayout
      headerTitle="Pick the token"
      leftButtonProps={namedBackButton}
      rightButtonProps={{
        text: picked?.symbol ?? '',
        rightIcon: buttonIcon('arrow-right'),
        isLoading: isFetching,
        onPress: goOn,
        testID: 'auto-buy-asset-button',
      }}
      searchProps={{ placeholder: 'Search tokens', onSearchTextChange: setSearchText }}
      scrollEnabled
    >
      <View style={styles.body}>
        {isFetching ? (
          <LoadingList />
        ) : (
          <View style={shown.length > 0 && listStyles.listContentContainer}>
            {shown.map((token, index) => (
              <View key={token.id}>
                {index > 0 && <View style={listStyles.separator} />}
                <AssetRow
                  symbol={token.symbol}
                  logoUrl={token.logoUrl}
                  chainLogoUrl={token.chainLogoUrl}
                  chainName={token.chainName}
                  isSelected={token.id === picked?.id}
                  mark={<SelectionMark isSelected={token.id === picked?.id} />}
                  onPress={() => choose(token)}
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
