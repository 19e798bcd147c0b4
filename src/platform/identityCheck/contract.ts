export interface IdentityStatusChange {
  prevStatus: string
  newStatus: string
}

export interface IdentityLogEvent {
  message: string
}

export interface IdentityCheckOptions {
  accessToken: string
  /** Asked when the token is no longer taken; without a new one the check cannot go on. */
  onTokenExpired(): Promise<string | undefined>
  /** The status "Pending" says that everything was submitted. */
  onStatusChanged(change: IdentityStatusChange): void
  /** The message `IDENTITY_CHECK_DISMISSED` says that the check has closed. */
  onLog(event: IdentityLogEvent): void
  debug: boolean
  locale: string
  /** Alpha-3 country of each document that is asked for first; empty for any. */
  preferredDocuments: { IDENTITY: { country: string } }
}

export interface IdentityCheckResult {
  success: boolean
  status: string
}

export interface IdentityCheck {
  /** Shows the check over the app. Ends when it has closed; rejects when it cannot be shown. */
  launch(): Promise<IdentityCheckResult>
  dismiss(): void
}

export const IDENTITY_CHECK_DISMISSED = 'IdensicMobileSDK dismissed'
