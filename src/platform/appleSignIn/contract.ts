export interface AppleAccount {
  /** Apple returns the email address only at the first sign-in. */
  email?: string
  authorizationCode: string
  identityToken: string
}

export interface AppleSignIn {
  /** Rejects when the user cancels. */
  signIn(): Promise<AppleAccount>
}
