import { settings } from '@/platform/settings'
import type { ErrorReporter } from './contract'
import { memoryReporter } from './memoryReporter'
import { serviceReporter } from './serviceReporter'

export { reporterMemory } from './memoryReporter'

export const errorReporter: ErrorReporter = settings.ERROR_REPORTING_DSN ? serviceReporter : memoryReporter
