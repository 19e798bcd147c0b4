export enum ChallengeProgressStatus {
  LOCKED = 'LOCKED',
  UNLOCKED = 'UNLOCKED',
}

export enum ZorviPassStatus {
  CLAIMED = 'CLAIMED',
  UNCLAIMED = 'UNCLAIMED',
}

/** The drawings that a step of a challenge can ask for. */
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

/** What can be earned, or has been. */
export interface Reward {
  id: string | number
  /** Of a challenge or of the pass: this alone tells the two apart. */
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
  /** Once unlocked it can be earned again. */
  recurring?: boolean
  /** What to do about a locked one. */
  prompt?: string
  howItWorks?: HowItWorksStep[]
}

export type ZorviPass = Reward
export type ChallengeProgress = Reward

/** What can still be earned. */
export const isOpenReward = ({ status, recurring }: Reward) =>
  status === 'UNCLAIMED' || status === 'LOCKED' || (status === 'UNLOCKED' && recurring === true)

export const isEarnedReward = ({ status }: Reward) => status === 'CLAIMED' || status === 'UNLOCKED'
