import type { MagicWalletAccount, MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { ApiError } from '@/services/api/apiError'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { getMagicWalletBalance } from './walletApi'

interface BalancesHandlers {
  onSuccessHandler?: (shown: MagicWalletBalances) => unknown
  onErrorHandler?: (error: ApiError) => unknown
  /** Runs after a success and after a failure, with what the screens show now. */
  onFinishHandler?: (shown: MagicWalletBalances) => unknown
  enabled?: boolean
}

/** What was never told cannot be shown or worked with, so the first answer is asked for until it is there. */
const isAnswerDue = () => !useMagicWalletStore.getState().isMagicWalletBalancesFetched

const useBalancesQuery = createQueryUnit('magicWalletBalance', getMagicWalletBalance, {
  retry: isAnswerDue,
  retriesWhenSlow: true,
})

/** Stands for a response without balances. It has no `totalBalances`, so the home keeps the account that it shows. */
const NO_BALANCES: MagicWalletBalances = { magicWalletId: '', quoteAssets: [], accountBalances: [] }

/** Only the accounts that the home shows. */
function narrowed(balances?: MagicWalletBalances | null): MagicWalletBalances {
  const all = balances ?? NO_BALANCES
  return { ...all, accountBalances: all.accountBalances.filter(account => account.isHomePageEnabled) }
}

/** The tokens that are held, the euro account first. */
export const withHeldTokens = (balances: MagicWalletBalances): MagicWalletAccount[] =>
  balances.accountBalances
    .map(account => ({
      ...account,
      assetBalances: account.assetBalances.filter(({ balance }) => balance !== '0'),
    }))
    .sort((a, b) => Number(b.accountName === 'EUR') - Number(a.accountName === 'EUR'))

/** Keeps the wallet store's balances up to date. After a failure the last known ones stay. */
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
    onSuccessHandler: answer => {
      store().setMagicWalletBalancesWithTokens(answer ?? undefined)
      const shown = narrowed(answer)
      onSuccessHandler?.(shown)
      store().setMagicWalletBalances(shown)
      finish(shown)
    },
    onErrorHandler: error => {
      onErrorHandler?.(error)
      finish(query.data ? narrowed(query.data) : store().magicWalletbalances)
    },
  })

  const { data, isLoading, isError, error, isFetching, refetch } = query
  return { data: data && narrowed(data), isLoading, isError, error, isFetching, refetch }
}
