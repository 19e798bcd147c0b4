import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import { receivable } from '@/features/exchange/exchangePair'
import { WalletAccountRows } from '@/features/exchange/WalletAccountRows'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { PickerFrame } from '@/ui/pickers/PickerFrame'
import { GoBack } from '@/ui/screens/GoBack'
import { useSheetToasts } from '@/ui/toasts/useSheetToasts'
import { colors } from '@/ui/tokens'
import type { TradingAsset } from '../../tradingModel'
import type { TradingPositions } from '../../tradingStore'
import type { OrderAsset } from '../orderAsset'
import { pickRefusal } from './pickRefusal'
import { TradingAssetRow } from './TradingAssetRow'

export interface TradingAssetListParams {
  headerTitle?: string
  searchPlaceholder?: string
  smallIcons?: boolean
  /** Assets of the market. Those that the customer holds come first and have `hasBalance`. */
  list: TradingAsset[]
  setSelectedAssets: (record: WalletAssetOption | TradingAsset) => void
  selectedAssets: OrderAsset | null
  /** The asset on the other side of the order. */
  otherAsset: OrderAsset | null
  tradingPositions: TradingPositions | null
  isBuyOrder: boolean
}

/** The list in which the customer picks the asset that pays for a purchase, or that a sale pays out. */
export function TradingAssetsModalList() {
  const params = useRouteParams<'MAGIC_WALLET_TRADING_ASSET_LIST'>()
  if (!Array.isArray(params.list) || typeof params.setSelectedAssets !== 'function') return <GoBack />
  return <Picker {...(params as TradingAssetListParams)} />
}

type Entry = { account: MagicWalletAccount } | { asset: TradingAsset }

function Picker({ list, setSelectedAssets, selectedAssets, ...params }: TradingAssetListParams) {
  const { top } = useSafeAreaInsets()
  const { errorAlert, toastHost } = useSheetToasts()
  const { data: chains } = useGetAvailableChains()
  const accounts = useMagicWalletStore.use.magicWalletbalances().accountBalances
  const [searchText, setSearchText] = useState('')
  const found = list.filter(({ symbol }) => symbol.toLowerCase().includes(searchText.toLowerCase()))
  const chosenId = selectedAssets?.id
  // While the positions are not loaded, no asset is refused for a missing balance.
  const needsBalance = params.isBuyOrder && !!params.tradingPositions

  function pick(record: WalletAssetOption | TradingAsset) {
    setSelectedAssets(record)
    goBack()
  }

  function press(asset: TradingAsset) {
    const refusal = pickRefusal(asset, { needsBalance, otherAsset: params.otherAsset })
    if (refusal) errorAlert(refusal)
    else if (asset.id === chosenId) goBack()
    else pick(asset)
  }

  const entries: Entry[] = [
    ...accounts.filter(({ accountName }) => accountName === 'USD').map(account => ({ account })),
    ...found.map(asset => ({ asset })),
  ]
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <PickerFrame
        title={params.headerTitle}
        onClose={goBack}
        listData={entries}
        searchPlaceholder={params.searchPlaceholder}
        onSearchTextChange={setSearchText}
        renderItem={({ item }) =>
          'account' in item ? (
            <WalletAccountRows
              account={item.account}
              tokens={receivable(
                item.account.assetBalances.filter(({ balance }) => balance !== '0'),
                params.otherAsset,
                item.account.assetBalances,
              )}
              chosenId={chosenId}
              smallIcons={params.smallIcons}
              chains={chains}
              onPickAccount={pick}
              onPickToken={option => (option.assetId === chosenId ? goBack() : pick(option))}
            />
          ) : (
            <TradingAssetRow
              asset={item.asset}
              isSelected={item.asset.id === chosenId}
              needsBalance={needsBalance}
              positions={params.tradingPositions}
              onPress={press}
            />
          )
        }
      />
      {toastHost}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
})
