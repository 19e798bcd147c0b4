import { newSessionId } from '@/platform/runtime'

/** Identifies the time from one start of the app to the next. It is logged with every error. */
export const sessionID = newSessionId()
