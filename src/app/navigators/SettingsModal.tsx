import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { declareScreens } from './declareScreens'
import { settingsScreens } from './screenLists'
import { stackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** The settings, and every flow opened from them, inside one modal. */
export function SettingsModal() {
  // Deeper screens have a way back of their own; the close button would drop their whole flow.
  const [isAtFirst, setIsAtFirst] = useState(true)

  return (
    <ModalScreenContainer showAndroidHeader={isAtFirst}>
      <Stack.Navigator
        initialRouteName={ROUTES.BASIC_SETTINGS}
        screenOptions={stackOptions}
        screenListeners={{ state: ({ data }) => setIsAtFirst(data.state.index === 0) }}
      >
        {declareScreens(Stack, settingsScreens)}
      </Stack.Navigator>
    </ModalScreenContainer>
  )
}
