import { useQueryClient, type QueryClient } from '@tanstack/react-query'
import { refetchInBackground } from '@/services/query/forceRefetch'
import type { QueryName } from '@/services/query/queryNames'

const BALANCES: unknown[] = [
  'magicWalletBalance',
  'account-balances',
  'allAccountsBalances',
] satisfies QueryName[]

/**
 * Refetches the balances and all lists of transactions. Call it after money has moved or may have moved. A failure
 * shows no error, because it would replace the message about the payment.
 *
 * `onDemandToo` includes lists that a screen fetches on demand.
 */
export const refreshMoney = (client: QueryClient, onDemandToo?: boolean) =>
  refetchInBackground(
    client,
    { predicate: ({ queryKey: [name] }) => BALANCES.includes(name) || String(name).endsWith('-groups') },
    onDemandToo,
  )

export function useRefreshMoney() {
  const client = useQueryClient()
  return () => refreshMoney(client)
}
