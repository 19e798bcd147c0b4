import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { canHold, NOT_HELD } from '@/features/buy/assetChoice'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { useGetUserExternalCryptoWalletsApi } from '@/features/external-wallets/linkedWalletUnits'
import { showError } from '@/services/messageSheet/showError'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import type { QuoteSide, SelectedAssets } from '@/ui/inputs/quoteAssets'
import { PickerFrame } from '@/ui/pickers/PickerFrame'
import { GoBack } from '@/ui/screens/GoBack'
import { useSheetToasts } from '@/ui/toasts/useSheetToasts'
import { colors } from '@/ui/tokens'
import { assetRows, type AssetEntry } from './assetRows'
import { SoldAssetRow } from './SoldAssetRow'

export interface SellAssetListParams {
  list: AvailableAsset[]
  selectedAssets: SelectedAssets<AvailableAsset>
  /** Selects the coin for the wallet that is selected at the time of the call. */
  handleChangeAsset: (type: QuoteSide, asset: AvailableAsset) => void
}

/** Here the customer picks the coin to sell, and with it the linked wallet. */
export function SellAssetList() {
  const { list, selectedAssets, handleChangeAsset } = useRouteParams<'SellAssetList'>()
  if (!Array.isArray(list) || typeof handleChangeAsset !== 'function') return <GoBack />
  return <List list={list} selected={selectedAssets?.sourceAsset} onPick={handleChangeAsset} />
}

interface ListProps {
  list: AvailableAsset[]
  selected?: AvailableAsset | null
  onPick: SellAssetListParams['handleChangeAsset']
}

function List({ list, selected, onPick }: ListProps) {
  const { top } = useSafeAreaInsets()
  const wallet = useWalletStore(state => state.getSelectedWallet())
  const { data: wallets, isLoading } = useGetUserExternalCryptoWalletsApi({ onErrorHandler: showError })
  const { errorAlert, toastHost } = useSheetToasts()
  const [searchText, setSearchText] = useState('')

  function choose({ asset, wallet: otherWallet }: AssetEntry) {
    if (!otherWallet && asset.id === selected?.id) return goBack()
    if (!canHold(otherWallet ?? wallet, asset)) return errorAlert(NOT_HELD)
    if (otherWallet) useWalletStore.getState().setSelectedWallet(otherWallet)
    onPick('sourceAsset', asset)
    goBack()
  }

  const entries = assetRows({
    list,
    selected,
    searchText,
    wallets: wallets ?? [],
    selectedAddress: wallet?.address,
  })
  // The coins of the other wallets don't count, only the wallets themselves.
  const ownRows = entries.filter(entry => entry.type === 'asset' && !entry.wallet)
  const isLong = ownRows.length + (wallets?.length ?? 0) > 6
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <PickerFrame
        title="Search"
        onClose={goBack}
        listData={entries}
        isLoading={isLoading}
        // A shorter list scrolls too if it does not fit.
        scrollEnabled={isLong || undefined}
        searchPlaceholder="Search tokens or chains"
        onSearchTextChange={setSearchText}
        contentContainerStyle={styles.groups}
        customSeparatorStyle={styles.noSeparator}
        renderItem={({ item }) => <SoldAssetRow entry={item} selectedId={selected?.id} onPress={choose} />}
      />
      {toastHost}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1 },
  // Each group is a card of its own.
  groups: { backgroundColor: 'transparent', borderWidth: 0, borderRadius: 0 },
  noSeparator: { height: 0, marginTop: 0 },
})
