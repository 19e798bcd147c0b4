/** Text by text key. Every operation is done when it returns; a missing key is no error anywhere. */
export interface KeyValueStore {
  get(key: string): string | undefined
  set(key: string, text: string): void
  remove(key: string): void
  /** Empties this store only. */
  clear(): void
  contains(key: string): boolean
  getAllKeys(): string[]
  /**
   * Empties this store for good: until the app starts anew, whatever still runs finds nothing there and writes nothing
   * back. What belongs to somebody else by now is left as it is.
   */
  close(isEmptied?: boolean): void
}
