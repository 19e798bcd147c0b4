import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { PortalHqProvider } from '@/features/wallet/signing/portalProvider'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { injectHooks } from '@/ui/layout/injectedHooks'
import { Tabs } from '../tabs/Tabs'
import { declareScreens } from './declareScreens'
import { mainScreens } from './screenLists'
import { useAutoLock } from './useAutoLock'
import { useSignedInEffects } from './useSignedInEffects'
import { useStackOptions } from './stackOptions'

// Amount cards stand in this stack alone, so the first page goes without the wallet's store.
injectHooks({
  useAccountOf: ({ symbol, assetId } = {}) =>
    useMagicWalletStore(({ magicWalletSupportedAssets, getMagicWalletAccountBasedOnAsset }) =>
      assetId && magicWalletSupportedAssets.some(asset => asset.symbol === symbol)
        ? getMagicWalletAccountBasedOnAsset(assetId)
        : undefined,
    ),
})

const Stack = createNativeStackNavigator<ParamList>()

/** The tabs, and every feature screen above them. */
function SignedInStack() {
  useAutoLock()
  useSignedInEffects()
  const screenOptions = useStackOptions()

  return (
    <Stack.Navigator initialRouteName={ROUTES.Main} screenOptions={screenOptions}>
      <Stack.Screen name={ROUTES.Main} component={Tabs} />
      {declareScreens(Stack, mainScreens)}
    </Stack.Navigator>
  )
}

/** The signed-in app. The wallet's signer lives here and not above: nobody needs its code before. */
export const Main = () => (
  <PortalHqProvider>
    <SignedInStack />
  </PortalHqProvider>
)
