import { QueryClient } from '@tanstack/react-query'

/** The one cache of server data, with the library's own defaults. */
export const queryClient = new QueryClient()
