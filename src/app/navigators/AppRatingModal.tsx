import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { declareScreens } from './declareScreens'
import { appRatingStack } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** Asks how the user likes the app. */
export function AppRatingModal() {
  const screenOptions = useStackOptions()
  return (
    <ModalScreenContainer>
      <Stack.Navigator screenOptions={screenOptions}>{declareScreens(Stack, appRatingStack)}</Stack.Navigator>
    </ModalScreenContainer>
  )
}
