import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useLinkedWalletsLoadState } from '@/features/customer/waiting/loadStates'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import type { QuoteSide } from '@/ui/inputs/quoteAssets'
import { PickerFrame } from '@/ui/pickers/PickerFrame'
import { Icon } from '@/ui/primitives/Icon'
import { AssetRow } from '@/ui/rows/AssetRow'
import { GoBack } from '@/ui/screens/GoBack'
import { useSheetToasts } from '@/ui/toasts/useSheetToasts'
import { calcDesignSize, colors } from '@/ui/tokens'
import { canHold, findAssets, NOT_HELD, selectedFirst } from '../assetChoice'
import type { RampPaymentMethod, RampPaymentMethods } from '../payment-methods/paymentMethodsApi'

export interface AssetListParams {
  /** "sourceAsset" to choose the crypto, "destinationAsset" to choose the currency. */
  type: QuoteSide
  list: AvailableAsset[]
  selectedAssets: { sourceAsset?: AvailableAsset | null; destinationAsset?: AvailableAsset | null }
  handleChangeAsset: (type: QuoteSide, asset: AvailableAsset) => void
  /** Runs when the customer chooses a currency, with the first payment method of that currency. */
  setSelectedPaymentMethod?: (method?: RampPaymentMethod) => void
  paymentMethodList: RampPaymentMethods
}

const PAYABLE = ['EUR']

/** The picker for the coin or the currency of a purchase, and for the currency of a sale. */
export function AssetList() {
  const params = useRouteParams<'AssetList'>()
  const { type, list, selectedAssets, handleChangeAsset, setSelectedPaymentMethod, paymentMethodList } =
    params
  if (!type || !Array.isArray(list) || typeof handleChangeAsset !== 'function') return <GoBack />
  return (
    <List
      type={type}
      list={list}
      selectedAssets={selectedAssets ?? {}}
      handleChangeAsset={handleChangeAsset}
      setSelectedPaymentMethod={setSelectedPaymentMethod}
      paymentMethodList={paymentMethodList ?? {}}
    />
  )
}

function List({ type, list, selectedAssets, ...choice }: AssetListParams) {
  const { top } = useSafeAreaInsets()
  const wallet = useWalletStore(state => state.getSelectedWallet())
  const { isLoaded } = useLinkedWalletsLoadState()
  const { errorAlert, toastHost } = useSheetToasts()
  const [searchText, setSearchText] = useState('')
  const selected = selectedAssets[type]
  const [ordered] = useState(() => selectedFirst(list, selected))
  const isFiat = type === 'destinationAsset'

  /** Until the linked wallets have loaded, any coin can be chosen. The purchase checks it again. */
  const canPick = (coin: AvailableAsset) => (!wallet && !isLoaded) || canHold(wallet, coin)

  function choose(asset: AvailableAsset) {
    if (asset.id === selected?.id) return goBack()
    if (isFiat) {
      if (!PAYABLE.includes(asset.symbol)) return errorAlert('Coming soon')
      choice.setSelectedPaymentMethod?.(choice.paymentMethodList[asset.symbol]?.[0])
    } else if (!canPick(asset)) return errorAlert(NOT_HELD)
    choice.handleChangeAsset(type, asset)
    goBack()
  }

  const shown = findAssets(ordered, searchText)
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <PickerFrame
        title="Search"
        onClose={goBack}
        listData={shown}
        searchPlaceholder={isFiat ? 'Search Currencies' : 'Search tokens or chains'}
        onSearchTextChange={setSearchText}
        renderItem={({ item, index }) => {
          const isSelected = item.id === selected?.id
          return (
            <AssetRow
              asset={item}
              isSelected={isSelected}
              mark={
                <Icon
                  name={isSelected ? 'check' : 'chevron-right'}
                  size={calcDesignSize(20)}
                  color={colors[isSelected ? 'blue-50' : 'grey-50']}
                />
              }
              onPress={() => choose(item)}
              style={(index === 0 || index === shown.length - 1) && styles.rounded}
            />
          )
        }}
      />
      {toastHost}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1 },
  rounded: { borderRadius: calcDesignSize(20) },
})
