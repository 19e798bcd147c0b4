import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { AppRegistry, Text } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { SafeAreaProvider } from 'react-native-safe-area-context'

const Stack = createNativeStackNavigator()
const queryClient = new QueryClient()

const Empty = () => (
  <Animated.View>
    <Text testID="first-screen">Empty</Text>
  </Animated.View>
)

/** The app's frameworks around a single screen with one word. The app's cold start is compared with this one. */
const EmptyApp = () => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeAreaProvider>
      <QueryClientProvider client={queryClient}>
        <NavigationContainer>
          <BottomSheetModalProvider>
            <Stack.Navigator>
              <Stack.Screen name="Empty" component={Empty} />
            </Stack.Navigator>
          </BottomSheetModalProvider>
        </NavigationContainer>
      </QueryClientProvider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
)

AppRegistry.registerComponent('empty', () => EmptyApp)
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') })
