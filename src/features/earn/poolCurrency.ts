import { firstCapitalized } from '@/ui/rows/cellText'
import type { YieldPool } from './poolsApi'

/** The code of a pool's currency, with which its name begins. */
export const poolCurrency = (pool?: YieldPool | null) => firstCapitalized(pool?.name) ?? ''
