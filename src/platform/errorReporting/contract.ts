export type LogLevel = 'info' | 'warn' | 'error'

export interface Breadcrumb {
  category: string
  message: string
  level: 'info' | 'warning' | 'error'
}

export interface CrashReport {
  error: unknown
  extras?: unknown
  /** Names the failing area or operation. */
  tag?: string
}

export interface ErrorReporter {
  /** What is written before this has finished is kept and sent afterwards. */
  init(): Promise<void>
  /** Sends what is waiting at regular times, also while the app is away. */
  startBackgroundTimer(): void
  info(line: string): void
  warn(line: string): void
  error(line: string): void
  captureException(error: unknown): void
  report(report: CrashReport): void
  addBreadcrumb(breadcrumb: Breadcrumb): void
  /** Null names nobody any more. */
  identify(user: { uid: string; email: string } | null): void
  logScreen(name: string): void
  /** Measures how long the work takes, and gives its result. */
  span<Result>(name: string, run: () => Promise<Result>): Promise<Result>
}
