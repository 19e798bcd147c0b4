import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ParamList } from '@/services/navigation/navigationRef'
import { AppUpdateLoadingBackground } from '../root/AppUpdateLoadingBackground'
import { declareScreens } from './declareScreens'
import { SharedStack } from './screenLists'
import { useStackOptions } from './stackOptions'

const Stack = createNativeStackNavigator<ParamList>()

/** Shown instead of the app while a newer store version is offered. */
export function UpdateStack() {
  const screenOptions = useStackOptions()
  return (
    <Stack.Navigator initialRouteName="Intro" screenOptions={screenOptions}>
      <Stack.Screen name="Intro" component={AppUpdateLoadingBackground} />
      {declareScreens(Stack, SharedStack())}
    </Stack.Navigator>
  )
}
