import { FlashList } from '@shopify/flash-list'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CardRow, cellInRow } from '@/ui/lists/CardRow'
import { RefreshControl } from '@/ui/primitives/RefreshControl'
import { calcDesignSize } from '@/ui/tokens'
import type { TradingAsset } from '../tradingModel'
import { PositionCell } from './PositionCell'

interface PositionsListProps {
  list: TradingAsset[]
  onRefresh: () => void
}

export function PositionsList({ list, onRefresh }: PositionsListProps) {
  const insets = useSafeAreaInsets()
  return (
    <FlashList
      data={list}
      renderItem={({ item, index }) => (
        <CardRow isFirst={index === 0} isLast={index === list.length - 1}>
          <PositionCell asset={item} index={0} length={1} customStyle={cellInRow} />
        </CardRow>
      )}
      keyExtractor={({ id }) => id}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
      maintainVisibleContentPosition={{ disabled: true }}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: insets.bottom + calcDesignSize(44) }}
    />
  )
}
