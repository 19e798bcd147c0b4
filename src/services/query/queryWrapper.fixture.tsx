import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { PropsWithChildren } from 'react'

/** What a hook or a component with queries is rendered in. */
export const queryWrapper = (client = new QueryClient()) =>
  function Queries({ children }: PropsWithChildren) {
    return <QueryClientProvider client={client}>{children}</QueryClientProvider>
  }
