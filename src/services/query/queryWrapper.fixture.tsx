import { NavigationRouteContext } from '@react-navigation/native'
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { PropsWithChildren } from 'react'

const route = { key: 'screen', name: 'screen' }

/** What a hook or a component with queries is rendered in, as if it stood on a screen. */
export const queryWrapper = (client = new QueryClient()) =>
  function Queries({ children }: PropsWithChildren) {
    return (
      <NavigationRouteContext value={route}>
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      </NavigationRouteContext>
    )
  }
