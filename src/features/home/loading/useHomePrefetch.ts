import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import { keepCashbackBalance } from '@/features/cards/cashback/keepCashbackBalance'
import { useGetCashbackBalance, useGetCashbackInfo } from '@/features/customer/cards/cashbackApi'
import { useAssetsStore } from '@/features/customer/home/assetsStore'
import { useGetYieldPoolsApi } from '@/features/customer/savings/poolsApi'
import { ASSETS_TYPES_ENUM, RAMP_DIRECTION } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { useGetAvailableChains } from '@/services/user/chainApi'

const { ASSET_TYPE_CRYPTO, ASSET_TYPE_FIAT } = ASSETS_TYPES_ENUM

/** Loads data that the screens behind the home need, so that they can show it at once. */
export function useHomePrefetch(isWalletMode: boolean, showFailure: (error: unknown) => unknown) {
  const { isEnabled } = useFeatureFlags()
  const hasCashback = isEnabled(FEATURE_FLAGS.app_enable_cashback_flow, '1.7.1')

  // Handlers also run when another screen loads the same list. The home of the app's own wallet doesn't use this list,
  // so it must neither store it nor show an error about it.
  useGetAvailableAssets({
    assetType: ASSET_TYPE_CRYPTO,
    enabled: !isWalletMode,
    ...(!isWalletMode && {
      onSuccessHandler: assets => useAssetsStore.getState().setCryptoAssets(assets),
      onErrorHandler: showFailure,
    }),
  })
  useGetAvailableAssets({
    assetType: ASSET_TYPE_CRYPTO,
    rampDirection: RAMP_DIRECTION.OFF_RAMP,
    enabled: !isWalletMode,
  })
  useGetAvailableAssets({
    assetType: ASSET_TYPE_CRYPTO,
    rampDirection: RAMP_DIRECTION.MAGIC_HOME,
    onSuccessHandler: assets => {
      if (assets?.length) useMagicWalletStore.getState().setMagicWalletSupportedAssets(assets)
    },
  })
  useGetAvailableAssets({
    assetType: ASSET_TYPE_FIAT,
    enabled: !isWalletMode,
    ...(!isWalletMode && {
      onSuccessHandler: assets => useAssetsStore.getState().setFiatAssets(assets),
      onErrorHandler: showFailure,
    }),
  })

  const cashback = useGetCashbackBalance({
    enabled: isWalletMode && hasCashback,
    onSuccessHandler: keepCashbackBalance,
    onErrorHandler: showFailure,
  })
  useGetCashbackInfo({
    enabled: isWalletMode && hasCashback,
    onSuccessHandler: info => useMagicWalletStore.getState().setMagicWalletCashback('cashbackInfo', info),
    onErrorHandler: showFailure,
  })
  useGetYieldPoolsApi({ enabled: hasCashback, onErrorHandler: showFailure })
  useGetAvailableChains()

  return { reloadCashback: () => (hasCashback ? cashback.refetch() : undefined) }
}
