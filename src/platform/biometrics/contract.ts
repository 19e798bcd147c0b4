export interface Biometrics {
  /** Whether the user has set up a fingerprint or a face that the system classifies as strong. */
  isAvailable(): Promise<boolean>
  /**
   * Shows the prompt as soon as the app is in the foreground. Resolves to false when the user cancels or is not
   * recognised. Rejects when the check cannot run.
   */
  prompt(text: string): Promise<boolean>
}
