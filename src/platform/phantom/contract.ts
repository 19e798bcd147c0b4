/** The way to the Phantom app. Its answers reach the app as any other link. */
export interface Phantom {
  /** Rejects with a text for the customer when Phantom cannot be reached from here. */
  open(request: string): Promise<void>
}
