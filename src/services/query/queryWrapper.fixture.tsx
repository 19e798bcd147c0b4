import { NavigationRouteContext } from '@react-navigation/native'
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { PropsWithChildren } from 'react'

const route = { key: 'screen', name: 'screen' }

/** The wrapper for tests that render a hook or a component with queries. It acts like a screen of the app. */
export const queryWrapper = (client = new QueryClient()) =>
  function Queries({ children }: PropsWithChildren) {
    return (
      <NavigationRouteContext value={route}>
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      </NavigationRouteContext>
    )
  }
