import { useIsFocused } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { postCancelTransaction } from '@/features/customer/banking/rampApi'
import {
  TransactionGroupStatus,
  withTextAmounts,
  type TransactionGroup,
} from '@/features/customer/transactions/transactionModel'
import { pathSegment } from '@/services/api/pathSegment'
import { get } from '@/services/api/requests'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createPagedQueryUnit, type PagedQueryUnitProps } from '@/services/query/createPagedQueryUnit'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'
import { useToday } from '@/ui/format/useToday'
import { groupByDay, mergePages, type TransactionListRow } from './list/transactionLists'
import { transferToPoll } from './transferToPoll'

/** Set one of them. A filter without a value is ignored. */
export interface TransactionGroupFilters {
  /** The id of the app's own wallet, or of a linked one. */
  walletId?: string | null
  type?: TransactionGroup['transactionGroupType'] | null
  cardId?: string | null
  poolId?: string | null
}

type Page = (TransactionGroup | null)[]

const activeFiltersOf = (filters: TransactionGroupFilters = {}) =>
  Object.entries(filters).filter((entry): entry is [string, string] => (entry[1] ?? null) !== null)

export async function getTransactionGroups(page: number, size: number, filters?: TransactionGroupFilters) {
  const filterText = activeFiltersOf(filters).map(([name, value]) => `&${name}=${encodeURIComponent(value)}`)
  const groups = await get<Page | undefined>(
    `transaction/group/list?page=${page}&size=${size}${filterText.join('')}`,
  )
  return groups?.map(withTextAmounts)
}

/** The id may come from a link, so `pathSegment` makes sure that it can't change the path. */
export async function getTransactionDetails(id: string) {
  return withTextAmounts(await get<TransactionGroup | undefined>(`transaction/by/group/${pathSegment(id)}`))
}

const usePages = createPagedQueryUnit<TransactionGroup | null, TransactionGroupFilters>(
  'transactions-groups',
  ({ page, size, params }) => getTransactionGroups(page, size, params),
)

interface TransactionGroupsProps extends Pick<
  PagedQueryUnitProps<TransactionGroup | null>,
  'onSuccessHandler' | 'onErrorHandler' | 'enabled' | 'size' | 'refetchInterval'
> {
  filters?: TransactionGroupFilters
  /**
   * Picks which of the loaded transactions to return. Pass a stable function, because a new one renders the list again.
   */
  select?: (groups: TransactionGroup[]) => TransactionGroup[]
  /** Groups the list by day. */
  sortAsSections?: boolean
}

interface TransactionGroups<Row> extends Omit<
  ReturnType<typeof usePages>,
  'pages' | 'refetch' | 'fetchNextPage'
> {
  /** Newest first. Empty until the first page has loaded. */
  data: Row[]
  /** The number of loaded pages. */
  page: number
  /** The loaded transfer that `TransferPoll` polls. */
  toPoll: TransactionGroup | undefined
  /**
   * Whether to show placeholders instead of the rows: during the first load after the screen has opened, and after a
   * pull to refresh.
   */
  hasPlaceholders: boolean
  /** Refetches the loaded pages. The rows stay visible meanwhile. */
  refetchTransactionGroups: () => void
  /** Refetches after a pull to refresh, with placeholders instead of the rows. */
  onRefresh: () => void
  onEndReached: () => void
}

/**
 * The customer's transactions, loaded page by page. A list of one type has its own query key, for example
 * "MAGIC_TRADE-groups". All other lists use "transactions-groups" together with their filter.
 */
export function useTransactionGroupsApi(
  props: TransactionGroupsProps & { sortAsSections: true },
): TransactionGroups<TransactionListRow>
export function useTransactionGroupsApi(props?: TransactionGroupsProps): TransactionGroups<TransactionGroup>
export function useTransactionGroupsApi({
  filters,
  select,
  sortAsSections,
  ...props
}: TransactionGroupsProps = {}): TransactionGroups<TransactionGroup | TransactionListRow> {
  const activeFilters = activeFiltersOf(filters)
  const {
    pages = [],
    refetch,
    fetchNextPage,
    ...state
  } = usePages({
    ...props,
    ...(activeFilters.length > 0 && { params: Object.fromEntries(activeFilters) }),
    ...(filters?.type && { customQueryKey: `${filters.type}-groups` }),
  })
  const [usesPlaceholders, setUsesPlaceholders] = useState(true)
  if (usesPlaceholders && !state.isFetching) setUsesPlaceholders(false)

  const today = useToday()
  // The list component renders all its rows again when it gets a new array. So the array changes only with the pages,
  // `select` and the day.
  const groups = useMemo(() => {
    const all = mergePages(pages ?? [])
    return select ? select(all) : all
  }, [pages, select])
  const data = useMemo(
    () => (sortAsSections ? groupByDay(groups, today) : groups),
    [groups, sortAsSections, today],
  )
  return {
    ...state,
    data,
    page: pages?.length ?? 0,
    toPoll: transferToPoll(groups),
    hasPlaceholders: usesPlaceholders && state.isFetching && !state.isFetchingNextPage,
    refetchTransactionGroups: () => void refetch(),
    onRefresh() {
      void refetch()
      setUsesPlaceholders(true)
    },
    onEndReached: fetchNextPage,
  }
}

/** The props that `TransactionsByDay` takes from a list, besides the rows. */
export function pagingOf(list: TransactionGroups<unknown>) {
  // The first page failed to load, so it is unknown whether there are transactions.
  const hasLoadFailed = list.isError && list.page === 0
  return {
    hasMore: list.hasNextPage || hasLoadFailed,
    isLoadingMore: list.isFetchingNextPage,
    hasFailed: list.isFetchNextPageError || hasLoadFailed,
    loadMore: hasLoadFailed ? list.onRefresh : list.onEndReached,
    onRefresh: list.onRefresh,
    toPoll: list.toPoll,
  }
}

const POLL_INTERVAL = 2000

const useDetails = createQueryUnit('transactionDetails', getTransactionDetails, {
  retry: false,
  // A completed transaction doesn't change any more, and all others are polled.
  refetchOnWindowFocus: false,
})

interface TransactionDetailsProps extends Omit<
  QueryUnitProps<TransactionGroup | undefined>,
  'params' | 'customQueryKey'
> {
  id: string | undefined
  /** If false, the transaction is fetched only once. */
  allowRefetchTillCompleted?: boolean
}

/** One transaction. It is polled while its screen is in front, until it is completed. */
export function useTransactionDetailsApi({
  id,
  enabled = true,
  allowRefetchTillCompleted = true,
  refetchInterval,
  ...handlers
}: TransactionDetailsProps) {
  const isPolled = useIsFocused() && allowRefetchTillCompleted
  return useDetails({
    ...handlers,
    enabled: enabled && !!id,
    params: id,
    refetchInterval:
      refetchInterval ??
      (group => isPolled && group?.status !== TransactionGroupStatus.COMPLETED && POLL_INTERVAL),
  })
}

/**
 * If the response got lost, the backend may have cancelled the order all the same, and then refuses every retry. So
 * after an error the order's own status decides.
 */
async function cancelOrder({ id }: { id: string }) {
  try {
    await postCancelTransaction({ id })
  } catch (error) {
    const order = await getTransactionDetails(id).catch(() => undefined)
    if (order?.status !== TransactionGroupStatus.CANCELLED) throw error
  }
}

export const useCancelOrder = createMutationUnit('cancelOrder', cancelOrder)
