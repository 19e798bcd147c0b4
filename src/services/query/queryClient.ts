import { notifyManager, QueryClient } from '@tanstack/react-query'

// By default the library updates components one timer later. A quick second press could then come before the button is
// disabled.
notifyManager.setScheduler(queueMicrotask)

/** The app's only cache of server data, with the library's defaults. */
export const queryClient = new QueryClient()
