import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { firstCapitalized } from '@/ui/rows/cellText'

/** The currency code that a pool's name starts with. */
export const poolCurrency = (pool?: YieldPool | null) => firstCapitalized(pool?.name) ?? ''
