export enum ChallengeProgressStatus {
  LOCKED = 'LOCKED',
  UNLOCKED = 'UNLOCKED',
}

export enum ZorviPassStatus {
  CLAIMED = 'CLAIMED',
  UNCLAIMED = 'UNCLAIMED',
}

/** The icons that the backend can name for a step of a challenge. */
export enum IconType {
  CASHBACK = 'CASHBACK',
  RECURRING = 'RECURRING',
  INDEXES = 'INDEXES',
  WAITLIST = 'WAITLIST',
  CREDIT_CARD = 'CREDIT_CARD',
  POINTS = 'POINTS',
}

export interface HowItWorksStep {
  icon: `${IconType}` | (string & {})
  title: string
  description: string
}

/** A reward that the customer has earned, or can still earn. */
export interface Reward {
  id: string | number
  /** The status of a challenge or of the pass. Only this field tells the two apart. */
  status: `${ChallengeProgressStatus}` | `${ZorviPassStatus}`
  title: string
  subtitle?: string
  description?: string
  stickerImage: string
  /** In degrees. */
  rotation?: number
  /** Counts from 0. */
  stickerLevel?: number | null
  issuedAmount?: string
  humanReadableEndDate?: string
  /** The customer can earn it again after it was unlocked. */
  recurring?: boolean
  /** What the customer has to do to unlock it. */
  prompt?: string
  howItWorks?: HowItWorksStep[]
}

export type ZorviPass = Reward
export type ChallengeProgress = Reward

/** The customer can still earn this reward. */
export const isOpenReward = ({ status, recurring }: Reward) =>
  status === 'UNCLAIMED' || status === 'LOCKED' || (status === 'UNLOCKED' && recurring === true)

export const isEarnedReward = ({ status }: Reward) => status === 'CLAIMED' || status === 'UNLOCKED'
