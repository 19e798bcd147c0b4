/** A phone runs the app once. */
export const otherTabs = {
  tellOfCustomer(_customer?: string): void {},
  onCustomer(_listener: (customer: string | undefined, secondsAgo: number) => void): void {},
  takeTurn: <Result>(_name: string, work: () => Promise<Result>, _patience?: number): Promise<Result> =>
    work(),
}
