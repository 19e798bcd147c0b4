import { useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { useGetPaymentMethods } from '@/features/buy/payment-methods/paymentMethodsApi'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useLoadAbsentWallets } from '@/features/customer/waiting/loadStates'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { useAccountBalancesApi } from '@/features/external-wallets/linkedWalletUnits'
import type { ApiError } from '@/services/api/apiError'
import { defaultSoldCoin, rowOf } from '../soldCoins'

/**
 * The wallet, the coin, the currency and the payout method of a sale. What the customer has not chosen for this wallet
 * gets its default from the loaded data.
 */
export function useSalePair(onErrorHandler: (error: ApiError) => unknown) {
  const wallet = useWalletStore(state => state.getSelectedWallet())
  const loadAbsentWallets = useLoadAbsentWallets()
  const coins = useGetAvailableAssets({
    assetType: 'ASSET_TYPE_CRYPTO',
    rampDirection: 'OFF_RAMP',
    onErrorHandler,
  })
  const fiats = useGetAvailableAssets({ assetType: 'ASSET_TYPE_FIAT', onErrorHandler })
  const held = useAccountBalancesApi({
    walletAddress: wallet?.address,
    enabled: !!wallet,
    onErrorHandler,
  })
  const balances = held.data.balances

  const [chosenCoin, setChosenCoin] = useState<{ coin: AvailableAsset; address?: string }>()
  const [chosenFiat, chooseFiat] = useState<AvailableAsset>()
  const [chosenMethod, setChosenMethod] = useState<{ code: string; key: string }>()

  const isChosen = !!chosenCoin && chosenCoin.address === wallet?.address
  const coin = isChosen ? chosenCoin.coin : defaultSoldCoin(wallet, coins.data, balances)
  const fiat = chosenFiat ?? fiats.data.find(({ symbol }) => symbol === 'EUR')
  const key = [wallet?.address, coin?.id, fiat?.id].join()

  const methods = useGetPaymentMethods({ enabled: !!coin && !!fiat, onErrorHandler })
  const payoutMethods = methods.data[fiat?.symbol ?? '']
  const isOfThisPair = chosenMethod?.key === key
  const chosenPayoutMethod = payoutMethods?.find(
    ({ paymentMethod }) => isOfThisPair && paymentMethod === chosenMethod.code,
  )

  const row = coin && rowOf(balances, coin)
  const isUnsupported = !!wallet && !coin && coins.isSuccess && fiats.isSuccess
  const isBalanceLoaded = !!wallet && !held.isLoading && !held.isError && (!!coin || isUnsupported)
  return {
    wallet,
    coins: coins.data,
    fiats: fiats.data,
    methods: methods.data,
    coin,
    fiat,
    method: chosenPayoutMethod ?? payoutMethods?.[0],
    /** Identifies the wallet, the coin and the currency. An entered amount belongs to one key. */
    key,
    /** The wallet's balance of the coin, as a decimal string. Undefined while it is unknown. */
    balance: row?.balance || (isBalanceLoaded ? '0' : undefined),
    balanceSymbol: row?.symbol ?? '',
    /** Everything that the first price needs has loaded. */
    isComplete: !!coin && !!fiat && !held.isLoading && methods.isSuccess,
    /** None of the coins that can be sold exists on the wallet's chain. */
    isUnsupported,
    /** Selects a coin for the wallet that is selected at the time of the call. */
    chooseCoin: (chosen: AvailableAsset) =>
      setChosenCoin({ coin: chosen, address: useWalletStore.getState().getSelectedWallet()?.address }),
    chooseFiat,
    /** Sends the failed requests again. */
    reload() {
      void loadAbsentWallets()
      for (const query of [coins, fiats, methods]) if (query.isError) void query.refetch()
      if (held.isError) void held.refetchAccountBalances()
    },
    chooseMethod: (code: string) => setChosenMethod({ code, key }),
    cryptoAssetsIsLoading: coins.isLoading,
    fiatAssetsIsLoading: fiats.isLoading,
    paymentMethodsIsLoading: methods.isLoading,
  }
}

export type SalePair = ReturnType<typeof useSalePair>
