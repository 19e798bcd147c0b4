import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { ApiError } from '@/services/api/apiError'
import { useGetAvailableAssets } from '../assetCatalogue'
import { defaultCoinOf } from '../assetChoice'
import { useGetPaymentMethods } from '../payment-methods/paymentMethodsApi'
import { useStickyDefault } from './useStickyDefault'

/** What the customer buys, what they pay with, and the payment method. */
export function usePurchasePair(onErrorHandler: (error: ApiError) => unknown) {
  const wallet = useWalletStore(state => state.getSelectedWallet())
  const coins = useGetAvailableAssets({ assetType: 'ASSET_TYPE_CRYPTO', onErrorHandler })
  const fiats = useGetAvailableAssets({ assetType: 'ASSET_TYPE_FIAT', onErrorHandler })

  const defaultCoin = defaultCoinOf(wallet, coins.data) ?? coins.data[0]
  const [coin, chooseCoin] = useStickyDefault(defaultCoin)
  const [fiat, chooseFiat] = useStickyDefault(fiats.data.find(({ symbol }) => symbol === 'EUR'))

  const methods = useGetPaymentMethods({ enabled: !!fiat, onErrorHandler })
  const [method, chooseMethod] = useStickyDefault(methods.data[fiat?.symbol ?? '']?.[0])

  /** Loads again what has failed to load. */
  function reload() {
    for (const list of [coins, fiats, methods]) if (list.isError) void list.refetch()
  }

  return {
    wallet,
    coins: coins.data,
    fiats: fiats.data,
    methods: methods.data,
    defaultCoin,
    coin,
    fiat,
    method,
    chooseCoin,
    chooseFiat,
    chooseMethod,
    reload,
    cryptoAssetsIsLoading: coins.isLoading,
    fiatAssetsIsLoading: fiats.isLoading,
    paymentMethodsIsLoading: methods.isLoading,
  }
}

export type PurchasePair = ReturnType<typeof usePurchasePair>
