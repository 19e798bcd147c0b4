import { notifyManager, QueryClient } from '@tanstack/react-query'

// By default the library reports a change with the next timer: a quick second press would come before the button
// is busy.
notifyManager.setScheduler(queueMicrotask)

/** The one cache of server data, with the library's own defaults. */
export const queryClient = new QueryClient()
