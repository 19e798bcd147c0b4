import { LaunchArguments } from 'react-native-launch-arguments'
import { launchArgumentsAllowed } from './allowed'

/** What the test driver passed with the launch, each value as JSON text: the library has parsed them already. */
export function readLaunchArguments(): Record<string, string> {
  if (!launchArgumentsAllowed) return {}
  const values = LaunchArguments.value<Record<string, unknown>>()
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, JSON.stringify(value)]))
}
