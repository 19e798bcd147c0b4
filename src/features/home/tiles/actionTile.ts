import type { ReactNode } from 'react'
import type { LoadState } from '@/features/customer/waiting/loadStates'
import type { WaitListFlowsEnum, WaitListProductStatusEnum } from '@/features/rewards/waitlist/waitlistFlows'

/** One of the large tiles of a home. */
export interface ActionTile {
  title: string
  subtitle: string
  icon: ReactNode
  /** Without one a press leads to the waitlist of `flow`. */
  onPress?: () => unknown
  flow?: `${WaitListFlowsEnum}`
  status: `${WaitListProductStatusEnum}`
  isLoading?: boolean
  /** Where a press leads hangs on it. */
  awaits?: LoadState
}
