import { LaunchArguments } from 'react-native-launch-arguments'
import { launchArgumentsAllowed } from './allowed'

/**
 * The arguments that the test driver passed at launch. The library has already parsed their values, so this turns them
 * back into JSON.
 */
export function readLaunchArguments(): Record<string, string> {
  if (!launchArgumentsAllowed) return {}
  const values = LaunchArguments.value<Record<string, unknown>>()
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, JSON.stringify(value)]))
}
