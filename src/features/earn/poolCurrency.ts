import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { firstCapitalized } from '@/ui/rows/cellText'

/** The code of a pool's currency, with which its name begins. */
export const poolCurrency = (pool?: YieldPool | null) => firstCapitalized(pool?.name) ?? ''
