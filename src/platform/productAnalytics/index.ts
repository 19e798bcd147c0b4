import { settings } from '@/platform/settings'
import type { AnalyticsClient } from './contract'
import { memoryClient } from './memoryClient'
import { serviceClient } from './serviceClient'

export { analyticsMemory } from './memoryClient'

export const analyticsClient: AnalyticsClient = settings.PH_API_KEY ? serviceClient : memoryClient
