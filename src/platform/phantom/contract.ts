/** Opens the Phantom app. Its responses arrive in this app as links. */
export interface Phantom {
  /** Rejects with a message for the customer when Phantom cannot be opened. */
  open(request: string): Promise<void>
}
