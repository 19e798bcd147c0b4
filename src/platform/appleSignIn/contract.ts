export interface AppleAccount {
  /** Apple gives it at the first sign-in only. */
  email?: string
  authorizationCode: string
  identityToken: string
}

export interface AppleSignIn {
  /** Rejects when the user cancels. */
  signIn(): Promise<AppleAccount>
}
