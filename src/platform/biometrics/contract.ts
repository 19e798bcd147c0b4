export interface Biometrics {
  /** Whether a fingerprint or face is set up that the system calls strong. */
  isAvailable(): Promise<boolean>
  /**
   * Asks as soon as the app is in front. False when the user cancels or is not recognised; rejects when the check
   * cannot run.
   */
  prompt(text: string): Promise<boolean>
}
