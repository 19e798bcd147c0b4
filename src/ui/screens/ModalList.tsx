import { useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { Badge } from '../labels/Badge'
import { PickerFrame } from '../pickers/PickerFrame'
import { SelectionMark } from '../pickers/SelectionMark'
import { Image } from '../primitives/Image'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { colors } from '../tokens'
import { GoBack } from './GoBack'
import { styles } from './ModalList.styles'

/** What the screen reads of a row. Callers put in more and get the whole row back. */
export interface ModalListItem {
  asset?: { id?: string | number; logoUrl?: string; symbol?: string }
  /** On the corner of the logo. */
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
  interface ParamsOfRoutes {
    ModalList: ModalListParams
  }
}

/** A full-height list in which another screen lets the user pick an asset or an account. */
export function ModalList() {
  const { setSelectedAssets, list, ...params } = useRouteParams<'ModalList'>()
  if (typeof setSelectedAssets !== 'function') return <GoBack />
  return <List {...params} list={Array.isArray(list) ? list : []} setSelectedAssets={setSelectedAssets} />
}

function List(params: ModalListParams & { list: ModalListItem[] }) {
  const { headerTitle, list, setSelectedAssets, selectedAssets, searchPlaceholder, hideSearch } = params
  const { top } = useSafeAreaInsets()
  const [searchText, setSearchText] = useState('')
  const wanted = searchText.toLowerCase()
  const matches = (text?: string) => !!text?.toLowerCase().includes(wanted)

  const shown = wanted ? list.filter(({ name, symbol }) => matches(name) || matches(symbol)) : list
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
        renderItem={({ item, index }) => (
          <Row
            item={item}
            isSelected={selectedId !== undefined && item.asset?.id === selectedId}
            isAtEnd={index === 0 || index === shown.length - 1}
            onPress={isSelected => {
              if (!isSelected) setSelectedAssets(item)
              goBack()
            }}
          />
        )}
      />
    </View>
  )
}

interface RowProps {
  item: ModalListItem
  isSelected: boolean
  isAtEnd: boolean
  onPress: (isSelected: boolean) => void
}

function Row({ item, isSelected, isAtEnd, onPress }: RowProps) {
  const { asset, chainLogoUrl, chainName, symbol } = item
  return (
    <Touchable
      activeOpacity={0.8}
      onPress={() => onPress(isSelected)}
      role="radio"
      aria-checked={isSelected}
      testID={`asset-${symbol}`}
      style={[styles.row, isAtEnd && styles.rounded]}
    >
      {!!asset?.logoUrl && (
        <View style={styles.logos}>
          <Image source={{ uri: asset.logoUrl }} width={50} height={50} style={styles.logo} />
          {!!chainLogoUrl && (
            <View style={styles.chainLogo}>
              <Image source={{ uri: chainLogoUrl }} width={20} height={20} style={styles.logo} />
            </View>
          )}
        </View>
      )}
      <Text size={17} weight="semi-bold" numberOfLines={1} style={styles.symbol}>
        {asset?.symbol ?? ''}
      </Text>
      {!!chainName && (
        <Badge text={chainName} color={colors['primary-black']} backgroundColor={colors['grey-20']} />
      )}
      <View style={styles.mark}>
        <SelectionMark isSelected={isSelected} />
      </View>
    </Touchable>
  )
}
