/** A phone runs the app only once, so there are no other tabs. */
export const otherTabs = {
  broadcastCustomer(_customer?: string): void {},
  onCustomerChange(_listener: (customer: string | undefined, secondsAgo: number) => void): void {},
  withLock: <Result>(_name: string, work: () => Promise<Result>, _timeout?: number): Promise<Result> =>
    work(),
}
