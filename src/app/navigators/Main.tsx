import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { PortalHqProvider } from '@/features/wallet/signing/portalProvider'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { injectHooks } from '@/ui/layout/injectedHooks'
import { Tabs } from '../tabs/Tabs'
import { declareScreens } from './declareScreens'
import { mainStack } from './screenLists'
import { useAutoLock } from './useAutoLock'
import { useSignedInEffects } from './useSignedInEffects'
import { useStackOptions } from './stackOptions'

// Injected here, because only this stack has amount cards. So the first page doesn't have to load the wallet's store.
injectHooks({
  useAccountOf: ({ symbol, assetId } = {}) =>
    useMagicWalletStore(({ magicWalletSupportedAssets, getMagicWalletAccountBasedOnAsset }) =>
      assetId && magicWalletSupportedAssets.some(asset => asset.symbol === symbol)
        ? getMagicWalletAccountBasedOnAsset(assetId)
        : undefined,
    ),
})

const Stack = createNativeStackNavigator<ParamList>()

/** The tabs, and all screens that open above them. */
function SignedInStack() {
  useAutoLock()
  useSignedInEffects()
  const screenOptions = useStackOptions()

  return (
    <Stack.Navigator initialRouteName={ROUTES.Main} screenOptions={screenOptions}>
      <Stack.Screen name={ROUTES.Main} component={Tabs} />
      {declareScreens(Stack, mainStack)}
    </Stack.Navigator>
  )
}

/** The app after the sign-in. The provider of the wallet's signer is here, because its code isn't needed before. */
export const Main = () => (
  <PortalHqProvider>
    <SignedInStack />
  </PortalHqProvider>
)
