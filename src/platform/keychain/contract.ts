/** Passwords in the device's keychain. Each is stored under the name of a service. */
export interface Keychain {
  /** False on a phone without a screen lock, because its keychain protects nothing. */
  isAvailable(): Promise<boolean>
  /** The names of all services that hold a password. */
  services(): Promise<string[]>
  /**
   * Resolves to undefined if there is no entry, and also if the system can never decrypt it again. The caller can then
   * write a new one.
   */
  read(service: string): Promise<string | undefined>
  write(service: string, password: string): Promise<void>
  /** Deletes the password of one service. A missing password is no error. */
  reset(service: string): Promise<void>
}
