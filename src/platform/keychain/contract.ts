/** Generic passwords of the device keychain, each under the name of its service. */
export interface Keychain {
  /** False on a phone without screen lock: its keychain protects nothing. */
  isAvailable(): Promise<boolean>
  /** The names of all services that hold a password. */
  services(): Promise<string[]>
  /** Gives nothing also for an entry that the system can never open again: it can be written anew. */
  read(service: string): Promise<string | undefined>
  write(service: string, password: string): Promise<void>
  /** Deletes the password of one service; a missing one is no error. */
  reset(service: string): Promise<void>
}
