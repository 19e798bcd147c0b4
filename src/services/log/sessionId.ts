import { newSessionId } from '@/platform/runtime'

/** Identifies this run of the app; every recorded failure carries it. */
export const sessionID = newSessionId()
