import { useQueryClient, type QueryClient } from '@tanstack/react-query'
import { refetchInBackground } from '@/services/query/forceRefetch'
import type { QueryName } from '@/services/query/queryNames'

const BALANCES: unknown[] = [
  'magicWalletBalance',
  'account-balances',
  'allAccountsBalances',
] satisfies QueryName[]

/**
 * After money has moved, or may have: what the wallets hold and every list of transfers are out of date. Their failures
 * are not told, because they would replace the message about the payment.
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
