export interface IdentityStatusChange {
  prevStatus: string
  newStatus: string
}

export interface IdentityLogEvent {
  message: string
}

export interface IdentityCheckOptions {
  accessToken: string
  /** Called when the token has expired. Without a new token the check cannot continue. */
  onTokenExpired(): Promise<string | undefined>
  /** The status "Pending" means that the user has submitted everything. */
  onStatusChanged(change: IdentityStatusChange): void
  /** The message `IDENTITY_CHECK_DISMISSED` means that the check has been closed. */
  onLog(event: IdentityLogEvent): void
  locale: string
  /** Country of the documents that the check suggests first, as an alpha-3 code. Empty for any country. */
  preferredDocuments: { IDENTITY: { country: string } }
}

export interface IdentityCheckResult {
  success: boolean
  status: string
}

export interface IdentityCheck {
  /** Shows the check on top of the app. Resolves when the check has been closed. Rejects when it cannot be shown. */
  launch(): Promise<IdentityCheckResult>
  dismiss(): void
}

export const IDENTITY_CHECK_DISMISSED = 'IdensicMobileSDK dismissed'
