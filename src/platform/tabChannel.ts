/** Leads to the app in other tabs of the same browser. One that forbids its pages to store anything forbids this too. */
export function openTabChannel(name: string): BroadcastChannel | undefined {
  try {
    return new BroadcastChannel(name)
  } catch {
    return undefined
  }
}
