import type { MagicWalletAccount, MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { ApiError } from '@/services/api/apiError'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { getMagicWalletBalance } from './walletApi'

interface BalancesHandlers {
  onSuccessHandler?: (shown: MagicWalletBalances) => unknown
  onErrorHandler?: (error: ApiError) => unknown
  /** Runs after each request, also after a failed one, with the balances that the screens show now. */
  onFinishHandler?: (shown: MagicWalletBalances) => unknown
  enabled?: boolean
}

/** Until the first response there are no balances to show or to work with, so the request is retried until then. */
const isFirstLoad = () => !useMagicWalletStore.getState().isMagicWalletBalancesFetched

const useBalancesQuery = createQueryUnit('magicWalletBalance', getMagicWalletBalance, {
  retry: isFirstLoad,
  retriesWhenSlow: true,
})

/**
 * Stands for a response without balances. It has no `totalBalances`, so the home keeps the account that it shows. The
 * currencies stay, because open pages request prices in them.
 */
const noBalances = (): MagicWalletBalances => ({
  magicWalletId: '',
  quoteAssets: useMagicWalletStore.getState().magicWalletbalances.quoteAssets,
  accountBalances: [],
})

/** Keeps only the accounts that the home screen shows. */
function withHomeAccounts(balances?: MagicWalletBalances | null): MagicWalletBalances {
  const all = balances ?? noBalances()
  return { ...all, accountBalances: all.accountBalances.filter(account => account.isHomePageEnabled) }
}

/** Keeps only the tokens with a balance, and moves the euro account to the top. */
export const withHeldTokens = (balances: MagicWalletBalances): MagicWalletAccount[] =>
  balances.accountBalances
    .map(account => ({
      ...account,
      assetBalances: account.assetBalances.filter(({ balance }) => balance !== '0'),
    }))
    .sort((a, b) => Number(b.accountName === 'EUR') - Number(a.accountName === 'EUR'))

/** Loads the balances into the wallet's store. After a failed request, the balances in the store stay. */
export function useGetMagicWalletBalance({
  onSuccessHandler,
  onErrorHandler,
  onFinishHandler,
  enabled,
}: BalancesHandlers = {}) {
  const store = useMagicWalletStore.getState

  const finish = (shown: MagicWalletBalances) => {
    onFinishHandler?.(shown)
    store().setSortedMagicWalletBalancesWithNonZeroAssets(withHeldTokens(shown))
  }

  const query = useBalancesQuery({
    enabled,
    onSuccessHandler: response => {
      store().setMagicWalletBalancesWithTokens(response ?? undefined)
      const shown = withHomeAccounts(response)
      onSuccessHandler?.(shown)
      store().setMagicWalletBalances(shown)
      finish(shown)
    },
    onErrorHandler: error => {
      onErrorHandler?.(error)
      finish(query.data ? withHomeAccounts(query.data) : store().magicWalletbalances)
    },
  })

  const { data, isLoading, isError, error, isFetching, refetch } = query
  return { data: data && withHomeAccounts(data), isLoading, isError, error, isFetching, refetch }
}
