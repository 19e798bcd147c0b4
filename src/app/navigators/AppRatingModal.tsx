import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ParamList } from '@/services/navigation/navigationRef'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { declareScreens } from './declareScreens'
import { appRatingScreens } from './screenLists'
import { stackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** Asks how the user likes the app. */
export const AppRatingModal = () => (
  <ModalScreenContainer>
    <Stack.Navigator screenOptions={stackOptions}>{declareScreens(Stack, appRatingScreens)}</Stack.Navigator>
  </ModalScreenContainer>
)
