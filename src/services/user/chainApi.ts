import { getList } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { HOUR } from '@/services/time'

export interface AvailableChain {
  id: number
  chainName: string
  symbol: string
  logoUrl: string
}

export const getAvailableChains = () => getList<AvailableChain>('chain/available')

export const useGetAvailableChains = createQueryUnit('availableChains', getAvailableChains, {
  staleTime: HOUR,
  empty: [] as AvailableChain[],
})
