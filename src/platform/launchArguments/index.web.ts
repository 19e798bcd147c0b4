import { launchArgumentsAllowed } from './allowed'

declare global {
  /** Set by a test before the app's script runs. */
  var __launchArguments: Record<string, string> | undefined
}

export const readLaunchArguments = (): Record<string, string> =>
  (launchArgumentsAllowed && globalThis.__launchArguments) || {}
