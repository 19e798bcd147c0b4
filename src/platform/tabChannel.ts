/**
 * Opens a channel to the app in other tabs of the same browser. Returns undefined in a browser that forbids storage,
 * because it forbids channels too.
 */
export function openTabChannel(name: string): BroadcastChannel | undefined {
  try {
    return new BroadcastChannel(name)
  } catch {
    return undefined
  }
}
