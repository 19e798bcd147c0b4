/** Opens the folder of the user's Google Drive that only this app sees. */
export const DRIVE_APP_DATA_SCOPE = 'https://www.googleapis.com/auth/drive.appdata'

export interface GoogleSignInOptions {
  webClientId: string
  iosClientId: string
  /** Told for completeness: Android finds this client by the app's signature. */
  androidClientId: string
  scopes?: string[]
}

export interface GoogleAccount {
  email: string
  idToken: string
}

export interface GoogleSignIn {
  configure(options: GoogleSignInOptions): void
  /** False or a rejection when the device lacks Google's services. */
  hasPlayServices(): Promise<boolean>
  /** Rejects when the user cancels. */
  signIn(): Promise<GoogleAccount>
  isSignedIn(): Promise<boolean>
  getTokens(): Promise<{ accessToken: string }>
  signOut(): Promise<void>
}
