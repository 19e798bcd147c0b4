/** Stores strings by key. All operations are synchronous, and a missing key is never an error. */
export interface KeyValueStore {
  get(key: string): string | undefined
  set(key: string, text: string): void
  remove(key: string): void
  /** Removes the entries of this store only. */
  clear(): void
  contains(key: string): boolean
  getAllKeys(): string[]
  /**
   * Closes this store until the app restarts: code that is still running then reads nothing and writes nothing. The
   * entries are deleted too, unless `isEmptied` is false because they already belong to the next customer.
   */
  close(isEmptied?: boolean): void
}
