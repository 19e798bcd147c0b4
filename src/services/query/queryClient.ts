import { notifyManager, QueryClient } from '@tanstack/react-query'

// With its next timer a pressed button would become busy only after a second press that is already waiting.
notifyManager.setScheduler(queueMicrotask)

/** The one cache of server data, with the library's own defaults. */
export const queryClient = new QueryClient()
