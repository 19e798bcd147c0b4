import type { State } from './state'

/** What every family of endpoints works with. */
export interface Sandbox {
  state: State
  now(): number
  /** One line for the person at the terminal. */
  log(line: string): void
}
