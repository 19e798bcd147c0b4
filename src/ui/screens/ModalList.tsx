import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PickerFrame } from '../pickers/PickerFrame'
import { SelectionMark } from '../pickers/SelectionMark'
import { AssetRow } from '../rows/AssetRow'
import { calcDesignSize, colors } from '../tokens'
import { GoBack } from './GoBack'

/**
 * The fields that the screen reads. Callers can pass objects with more fields, and get back the whole selected object.
 */
export interface ModalListItem {
  asset?: { id?: string | number; logoUrl?: string; symbol?: string }
  /** Shown on the corner of the logo. */
  chainLogoUrl?: string
  chainName?: string
  symbol?: string
  name?: string
}

export interface ModalListParams<Item extends ModalListItem = ModalListItem> {
  headerTitle?: string
  list?: Item[]
  setSelectedAssets: (item: Item) => void
  selectedAssets?: Item
  searchPlaceholder?: string
  hideSearch?: boolean
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    ModalList: ModalListParams
  }
}

/** A full-height list. Other screens open it to let the user select an asset or an account. */
export function ModalList() {
  const { setSelectedAssets, list, ...params } = useRouteParams<'ModalList'>()
  if (typeof setSelectedAssets !== 'function') return <GoBack />
  return <List {...params} list={Array.isArray(list) ? list : []} setSelectedAssets={setSelectedAssets} />
}

function List(params: ModalListParams & { list: ModalListItem[] }) {
  const { headerTitle, list, setSelectedAssets, selectedAssets, searchPlaceholder, hideSearch } = params
  const { top } = useSafeAreaInsets()
  const [searchText, setSearchText] = useState('')
  const lowerCaseSearch = searchText.toLowerCase()
  const matches = (text?: string) => !!text?.toLowerCase().includes(lowerCaseSearch)

  const shown = lowerCaseSearch ? list.filter(({ name, symbol }) => matches(name) || matches(symbol)) : list
  const selectedId = selectedAssets?.asset?.id

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <PickerFrame
        title={headerTitle}
        onClose={goBack}
        listData={shown}
        searchPlaceholder={searchPlaceholder}
        hideSearch={hideSearch}
        onSearchTextChange={setSearchText}
        customSeparatorStyle={styles.separator}
        renderItem={({ item, index }) => {
          const isSelected = selectedId !== undefined && item.asset?.id === selectedId
          const isAtEnd = index === 0 || index === shown.length - 1
          return (
            <AssetRow
              asset={{ ...item.asset, chainLogoUrl: item.chainLogoUrl, chainName: item.chainName }}
              isSelected={isSelected}
              mark={<SelectionMark isSelected={isSelected} />}
              onPress={() => {
                if (!isSelected) setSelectedAssets(item)
                goBack()
              }}
              style={isAtEnd && styles.rounded}
              testID={`asset-${item.symbol ?? item.asset?.symbol}`}
            />
          )
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors['primary-grey'], flex: 1 },
  separator: { width: '68%' },
  rounded: { borderRadius: calcDesignSize(20) },
})
