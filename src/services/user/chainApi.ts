import { get } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'

export interface AvailableChain {
  id: number
  chainName: string
  symbol: string
  logoUrl: string
}

const HOUR = 3_600_000

export const getAvailableChains = () => get<AvailableChain[]>('chain/available')

export const useGetAvailableChains = createQueryUnit('availableChains', getAvailableChains, {
  staleTime: HOUR,
  empty: [] as AvailableChain[],
})
