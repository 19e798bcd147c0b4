import { useIsFetching } from '@tanstack/react-query'
import type { QueryName } from './queryNames'

export const useIsInFlight = (name: QueryName) => useIsFetching({ queryKey: [name] }) > 0
