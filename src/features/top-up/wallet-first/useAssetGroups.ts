import { useState } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useAccountBalancesApi } from '@/features/external-wallets/linkedWalletUnits'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { useThrottledError } from '@/ui/messageSheet/useThrottledError'
import { createTopUpFilter } from '../sourceToken'
import { useBridgeCatalogues } from '../useBridgeCatalogues'
import { groupAssets, type AssetGroups } from './assetGroups'

const ofList = (list: TokenBalance[]): AssetGroups => ({
  list,
  insufficientBalanceList: [],
  unSupportedAssetsList: [],
})

/** What the selected linked wallet holds, by whether it can pay the top-up. */
export function useAssetGroups(given?: TokenBalance[]) {
  // A pick changes what arrives. The tokens stay where they are all the same, or the next pick would lack some.
  const [{ amount, destinationToken, props }] = useState(() => useMagicWalletStore.getState().topUpState)
  const supported = useMagicWalletStore.use.magicWalletSupportedAssets()
  const walletAddress = useWalletStore(state => state.getSelectedWallet()?.address)
  const { bridgeIn, bridgeOut } = useBridgeCatalogues({ enabled: !given })
  const isReady = bridgeIn.length > 0 && bridgeOut.length > 0

  const { data: held, areBalancesLoaded } = useAccountBalancesApi({
    walletAddress,
    forceUpdate: true,
    enabled: !given && !!walletAddress && isReady,
    refetchInterval: usePollUntilLoaded(),
    onErrorHandler: useThrottledError(),
  })

  const groups = groupAssets({
    balances: held.balances,
    amount,
    quoteAssetId: destinationToken?.asset.id,
    isAble: createTopUpFilter({
      target: props?.supportedCryptoCurrencyAssetBasedOnFiat,
      supported,
      bridgeIn,
      bridgeOut,
    }),
    bridgeIn,
    supported,
  })
  return {
    groups: given ? ofList(given) : groups,
    isLoading: !given && (!isReady || (!!walletAddress && !areBalancesLoaded)),
    held: held.balances,
    bridgeOut,
  }
}
