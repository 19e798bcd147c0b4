import { payload, type Envelope } from '@/services/api/envelope'
import { zorviApi } from '@/services/api/zorviApi'
import { createQueryUnit } from '@/services/query/createQueryUnit'

export interface AvailableChain {
  id: number
  chainName: string
  symbol: string
  logoUrl: string
}

const HOUR = 3_600_000

export const getAvailableChains = () =>
  zorviApi().get<Envelope<AvailableChain[]>>('chain/available').then(payload)

export const useGetAvailableChains = createQueryUnit('availableChains', getAvailableChains, {
  staleTime: HOUR,
  empty: [] as AvailableChain[],
})
