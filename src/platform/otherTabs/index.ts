/** A phone runs the app once. */
export const otherTabs = {
  tellOfLogOut(): void {},
  onLogOut(_listener: (secondsAgo: number) => void): void {},
}
