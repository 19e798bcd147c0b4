import { useIsFocused } from '@react-navigation/native'
import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { useEffect, useRef } from 'react'
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { TransactionListFlow } from '@/features/customer/transactions/transactionModel'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { formatDate, localDayOf } from '@/ui/format/dates'
import { useToday } from '@/ui/format/useToday'
import { CardRow, cellInRow } from '@/ui/lists/CardRow'
import { Button } from '@/ui/primitives/Button'
import { RefreshControl } from '@/ui/primitives/RefreshControl'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { TransactionCell } from '../rows/TransactionCell'
import type { pagingOf } from '../transactionApi'
import { TransferPoll } from '../TransferPoll'
import type { TransactionListRow } from './transactionLists'

interface TransactionsByDayProps extends ReturnType<typeof pagingOf> {
  /** Rows without day headers form a single card. */
  rows: TransactionListRow[]
  flow?: `${TransactionListFlow}`
  /** When it changes, the list scrolls back to the top. */
  searchText?: string
}

/** How close to the end the next page is loaded, in heights of the list. */
const LOAD_MORE_THRESHOLD = 0.5
/** In milliseconds. After a longer pause between two scroll events, a new scroll gesture begins. */
const GESTURE_PAUSE = 200

/** A list of transactions, with a heading and a card for each day. */
export function TransactionsByDay({
  rows,
  flow = 'TRANSFER_LIST',
  searchText,
  hasMore,
  isLoadingMore,
  hasFailed,
  loadMore,
  onRefresh,
  toPoll,
}: TransactionsByDayProps) {
  const list = useRef<FlashListRef<TransactionListRow>>(null)
  const insets = useSafeAreaInsets()
  // No further page is loaded while another screen covers the list.
  const isInFront = useIsFocused()
  const lastScroll = useRef(0)

  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searchText])

  /** After a page failed to load, scrolling near the end of the list tries again, once for each scroll gesture. */
  function retryOnScroll({ nativeEvent, timeStamp }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent
    const isNewGesture = timeStamp - lastScroll.current > GESTURE_PAUSE
    lastScroll.current = timeStamp
    const isNearEnd =
      contentOffset.y + (1 + LOAD_MORE_THRESHOLD) * layoutMeasurement.height >= contentSize.height
    if (hasFailed && isNewGesture && isNearEnd) loadMore()
  }

  // The footer has its full height even while it is empty. So a user at the very end of the list sees the button when
  // it appears. Scrolling can't try again there, because the list sends no more scroll events.
  const footer = hasMore && (
    <View style={styles.footer}>
      {isLoadingMore && <ActivityIndicator size="small" color={colors['grey-60']} />}
      {hasFailed && !isLoadingMore && (
        <Button type="secondary" size="s-m" buttonText="Try again" onPress={loadMore} />
      )}
    </View>
  )

  return (
    <>
      {toPoll && <TransferPoll transfer={toPoll} />}
      <FlashList
        ref={list}
        data={rows}
        renderItem={({ item }) => <Row row={item} flow={flow} />}
        getItemType={row => row.type}
        keyExtractor={(row, index) => `${row.type === 'header' ? row.title : row.data.id}-${index}`}
        onEndReached={hasFailed || !isInFront ? undefined : loadMore}
        onEndReachedThreshold={LOAD_MORE_THRESHOLD}
        onScroll={retryOnScroll}
        refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
        ListFooterComponent={footer || null}
        maintainVisibleContentPosition={{ disabled: true }}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        // So that the tab bar doesn't cover the last rows.
        contentContainerStyle={{ paddingBottom: Math.max(insets.bottom, 34) + calcDesignSize(70) }}
        testID="transfers-list"
      />
    </>
  )
}

function Row({ row, flow }: { row: TransactionListRow; flow: `${TransactionListFlow}` }) {
  if (row.type === 'header') return <DayHeading day={row.title} />
  const { data: transaction, isFirst, isLast } = row
  return (
    <CardRow isFirst={isFirst} isLast={isLast}>
      <TransactionCell
        transaction={transaction}
        flow={flow}
        index={0}
        length={1}
        customStyle={cellInRow}
        onPress={() =>
          navigate(
            ROUTES.TRANSACTION_DETAILS,
            flow === 'TRANSFER_LIST' ? transaction : { ...transaction, flow },
          )
        }
      />
    </CardRow>
  )
}

function DayHeading({ day }: { day: string }) {
  const today = useToday()
  return (
    <Text size={20} weight="semi-bold" role="heading" style={styles.day}>
      {dayTitle(day, today)}
    </Text>
  )
}

function dayTitle(day: string, today: number) {
  const yesterday = new Date(today)
  yesterday.setDate(yesterday.getDate() - 1)
  if (day === localDayOf(today)) return 'Today'
  if (day === localDayOf(yesterday)) return 'Yesterday'
  // JavaScript reads a date without a time as UTC. That can be another day in the local time zone.
  return formatDate(`${day}T00:00`, 'D MMMM')
}

const styles = StyleSheet.create({
  day: { paddingVertical: calcDesignSize(8), backgroundColor: colors['primary-grey'] },
  /** The height of the activity indicator, with 30 units above and below it. */
  footer: { height: calcDesignSize(80), alignItems: 'center', justifyContent: 'center' },
})
