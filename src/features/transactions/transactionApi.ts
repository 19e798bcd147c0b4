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

/** A list is filtered by one of them. One without a value does not count. */
export interface TransactionGroupFilters {
  /** Of the app's own wallet, or of a linked one. */
  walletId?: string | null
  type?: TransactionGroup['transactionGroupType'] | null
  cardId?: string | null
  poolId?: string | null
}

type Page = (TransactionGroup | null)[]

const givenOf = (filters: TransactionGroupFilters = {}) =>
  Object.entries(filters).filter((entry): entry is [string, string] => (entry[1] ?? null) !== null)

export async function getTransactionGroups(page: number, size: number, filters?: TransactionGroupFilters) {
  const filterText = givenOf(filters).map(([name, value]) => `&${name}=${encodeURIComponent(value)}`)
  const groups = await get<Page | undefined>(
    `transaction/group/list?page=${page}&size=${size}${filterText.join('')}`,
  )
  return groups?.map(withTextAmounts)
}

/** The id may come from a link. */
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
  /** What the caller wants of the loaded transactions. */
  select?: (groups: TransactionGroup[]) => TransactionGroup[]
  /** Cuts the list into days. */
  sortAsSections?: boolean
}

interface TransactionGroups<Row> extends Omit<
  ReturnType<typeof usePages>,
  'pages' | 'refetch' | 'fetchNextPage'
> {
  /** Newest first, and empty until the first page arrives. */
  data: Row[]
  /** How many pages are loaded. */
  page: number
  /** The loaded transfer that `TransferPoll` watches. */
  toPoll: TransactionGroup | undefined
  /** Placeholders take the place of the rows: during the first load of a visit, and after a pull. */
  hasPlaceholders: boolean
  /** Asks for the loaded pages again. The rows stay meanwhile. */
  refetchTransactionGroups: () => void
  /** The same for a pull. */
  onRefresh: () => void
  onEndReached: () => void
}

/**
 * The customer's transactions, page by page. A list of one type has a key of its own, "MAGIC_TRADE-groups"; all
 * others lie under "transactions-groups", each with its filter.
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
  const given = givenOf(filters)
  const {
    pages = [],
    refetch,
    fetchNextPage,
    ...state
  } = usePages({
    ...props,
    ...(given.length > 0 && { params: Object.fromEntries(given) }),
    ...(filters?.type && { customQueryKey: `${filters.type}-groups` }),
  })
  const [isAwaited, setIsAwaited] = useState(true)
  if (isAwaited && !state.isFetching) setIsAwaited(false)

  const today = useToday()
  // A list draws all its rows anew when it is given other ones: they change with the pages and the calendar alone.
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
    hasPlaceholders: isAwaited && state.isFetching && !state.isFetchingNextPage,
    refetchTransactionGroups: () => void refetch(),
    onRefresh() {
      void refetch()
      setIsAwaited(true)
    },
    onEndReached: fetchNextPage,
  }
}

/** What `TransactionsByDay` takes of a list besides its rows. */
export function pagingOf(list: TransactionGroups<unknown>) {
  // After a refusal nobody knows whether there are any.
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

const POLLING = 2000

const useDetails = createQueryUnit('transactionDetails', getTransactionDetails, { retry: false })

interface TransactionDetailsProps extends Omit<
  QueryUnitProps<TransactionGroup | undefined>,
  'params' | 'customQueryKey'
> {
  id: string | undefined
  /** Off, it is asked for once. */
  allowRefetchTillCompleted?: boolean
}

/** One transaction, asked for again and again while its screen is in front and it is not completed. */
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
      refetchInterval ?? (group => isPolled && group?.status !== TransactionGroupStatus.COMPLETED && POLLING),
  })
}

/** Whose answer was lost may be cancelled all the same, and is refused from then on: the record tells. */
async function cancelOrder({ id }: { id: string }) {
  try {
    await postCancelTransaction({ id })
  } catch (error) {
    const order = await getTransactionDetails(id).catch(() => undefined)
    if (order?.status !== TransactionGroupStatus.CANCELLED) throw error
  }
}

export const useCancelOrder = createMutationUnit('cancelOrder', cancelOrder)
