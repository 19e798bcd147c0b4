import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { declareScreens } from './declareScreens'
import { settingsScreens } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/**
 * The settings, and every flow opened from them, inside one modal. A close button would drop a whole flow, so it
 * stands on the first page alone.
 */
export function SettingsModal() {
  const screenOptions = useStackOptions()
  return (
    <ModalScreenContainer showAndroidHeader={false}>
      <Stack.Navigator initialRouteName={ROUTES.BASIC_SETTINGS} screenOptions={screenOptions}>
        {declareScreens(Stack, settingsScreens)}
      </Stack.Navigator>
    </ModalScreenContainer>
  )
}
