/** A short look at another app costs no PIN. */
const AWAY_ALLOWED = 15_000

export interface Return {
  /** When the app left the foreground: milliseconds since 1970, as stored. */
  leftAt?: string
  now: number
  /** The user was sent away by the app: to the identity check, or to an outside wallet. */
  isPinSkipped: boolean
  isSignedIn: boolean
}

/**
 * Whether a return to the app asks for the PIN. A time that cannot be read never does; one that lies ahead does, for
 * the clock of an unlocked phone is soon put back.
 */
export const isPinDueOnReturn = ({ leftAt, now, isPinSkipped, isSignedIn }: Return) =>
  isSignedIn && !isPinSkipped && Number(leftAt) > 0 && Math.abs(now - Number(leftAt)) > AWAY_ALLOWED
