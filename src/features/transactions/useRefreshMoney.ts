import { useQueryClient, type QueryClient } from '@tanstack/react-query'
import { outdate } from '@/services/query/askAnew'
import type { QueryName } from '@/services/query/queryNames'

const balances: QueryName = 'magicWalletBalance'

/** After money has moved, or may have: what the wallet holds and every list of transfers are out of date. */
export const refreshMoney = (client: QueryClient) =>
  outdate(client, {
    predicate: ({ queryKey: [name] }) => name === balances || String(name).endsWith('-groups'),
  })

export function useRefreshMoney() {
  const client = useQueryClient()
  return () => refreshMoney(client)
}
