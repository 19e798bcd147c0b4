import { readLaunchArguments } from '@/platform/launchArguments'

export interface LaunchArgumentValues {
  /** The app was started by an end-to-end test. */
  isE2E?: boolean
  generatedUniqueDeviceIdForE2E?: string
  shouldRunOnStagingEnv?: boolean
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

export const parseLaunchArguments = (given: Record<string, string>): LaunchArgumentValues =>
  Object.fromEntries(Object.entries(given).map(([name, text]) => [name, parsed(text)]))

const values = parseLaunchArguments(readLaunchArguments())

export const LaunchArguments = { value: () => values }
