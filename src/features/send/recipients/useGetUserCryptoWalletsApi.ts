import type { UserCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { getUserCryptoWallets } from '@/features/external-wallets/linkedWalletsApi'
import type { ApiError } from '@/services/api/apiError'
import { createQueryUnit } from '@/services/query/createQueryUnit'

const useUserCryptoWallets = createQueryUnit('user-crypto-wallets', getUserCryptoWallets)

interface UserCryptoWalletsProps<Selected> {
  enabled?: boolean
  onSuccess?: (wallets: UserCryptoWallet[]) => unknown
  onError?: (error: ApiError) => unknown
  select?: (wallets: UserCryptoWallet[]) => Selected
}

/** The wallets that the customer has saved as recipients. */
export function useGetUserCryptoWalletsApi<Selected = UserCryptoWallet[]>({
  enabled = true,
  onSuccess,
  onError,
  select,
}: UserCryptoWalletsProps<Selected>) {
  const { data, isLoading, isFetching, isError, error, refetch } = useUserCryptoWallets({
    enabled,
    onSuccessHandler: onSuccess,
    onErrorHandler: onError,
  })
  const selected = (data && select ? select(data) : data) as Selected | undefined
  return { data: selected, isLoading, isFetching, isError, error, refetch }
}
