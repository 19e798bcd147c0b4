import type { ReactNode } from 'react'
import type { LoadState } from '@/features/customer/waiting/loadStates'
import type { WaitListFlowsEnum, WaitListProductStatusEnum } from '@/features/rewards/waitlist/waitlistFlows'

/** One of the large tiles of a home. */
export interface ActionTile {
  title: string
  subtitle: string
  icon: ReactNode
  /** If it is missing, a press opens the waitlist of `flow`. */
  onPress?: () => unknown
  flow?: `${WaitListFlowsEnum}`
  status: `${WaitListProductStatusEnum}`
  isLoading?: boolean
  isDisabled?: boolean
  /** The data that decides where a press leads. The press waits until it is loaded. */
  requires?: LoadState
}
