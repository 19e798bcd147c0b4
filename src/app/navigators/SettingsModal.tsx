import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { declareScreens } from './declareScreens'
import { settingsScreens } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/**
 * The settings, and every flow that opens from them, in one modal. Only the first page has a close button, because the
 * button closes the whole modal and would end a flow in the middle.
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
