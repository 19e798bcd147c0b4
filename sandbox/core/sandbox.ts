import type { State } from './state'

/** What every group of endpoints works with. */
export interface Sandbox {
  state: State
  now(): number
  /** Prints a line in the terminal. */
  log(line: string): void
}
