import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ROUTES } from '@/services/navigation/routes'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { declareScreens } from './declareScreens'
import { settingsStack } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** The settings, and every flow that opens from them, in one modal. */
export function SettingsModal() {
  const screenOptions = useStackOptions()
  // The close button closes the whole modal. On the other pages it would end a flow in the middle.
  const [isFirstPage, setIsFirstPage] = useState(true)
  return (
    <ModalScreenContainer showAndroidHeader={isFirstPage}>
      <Stack.Navigator
        initialRouteName={ROUTES.BASIC_SETTINGS}
        screenOptions={screenOptions}
        screenListeners={{ state: ({ data }) => setIsFirstPage(data.state.index === 0) }}
      >
        {declareScreens(Stack, settingsStack)}
      </Stack.Navigator>
    </ModalScreenContainer>
  )
}
