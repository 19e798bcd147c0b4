import { useState } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { TokenBalance } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useAccountBalancesApi } from '@/features/external-wallets/linkedWalletUnits'
import { showError } from '@/services/messageSheet/showError'
import { usePollUntilLoaded } from '@/services/query/usePollUntilLoaded'
import { createTopUpFilter } from '../sourceToken'
import { useBridgeCatalogues } from '../useBridgeCatalogues'
import { groupAssets, type AssetGroups } from './assetGroups'

const ofList = (list: TokenBalance[]): AssetGroups => ({
  list,
  insufficientBalanceList: [],
  unSupportedAssetsList: [],
})

/** The tokens in the selected linked wallet, grouped by whether they can pay for the top-up. */
export function useAssetGroups(given?: TokenBalance[]) {
  // Read only once. Picking a token changes the target in the store. If the groups followed it, the next pick would
  // lack some tokens.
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
    onErrorHandler: showError,
  })

  const groups = groupAssets({
    balances: held.balances,
    amount,
    quoteAssetId: destinationToken?.asset.id,
    canTopUp: createTopUpFilter({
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
