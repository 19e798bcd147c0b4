import type { Keychain } from '@/platform/keychain/contract'

/** How a backup is encrypted, in the words the wallet service and the backend know. */
export const BACKUP_METHODS = { password: 'PASSWORD' } as const

export type BackupMethod = (typeof BACKUP_METHODS)[keyof typeof BACKUP_METHODS]

/** What callers tell failures apart by: the message contains one of these. */
export const MPC_ERRORS = {
  noKeychain: 'No keychain is available',
  /** Entries of another wallet are in the way. Clearing them and trying again helps. */
  recoverSigning: 'Unexpected error on recoverSigning',
  wrongPassword: 'The password does not open the wallet backup',
  unreadableBackup: 'The wallet backup cannot be read',
} as const

/** Where the wallet may keep a backup password by itself. The app's own keeps nothing. */
export interface PasswordStorage {
  delete(): Promise<boolean>
  read(): Promise<string>
  write(password: string): Promise<unknown>
  validateOperations(): Promise<boolean>
}

export interface MpcWalletOptions {
  /** The client session token that the backend issued. */
  apiKey: string
  backup: Record<BackupMethod, PasswordStorage>
  /** Node address by CAIP-2 chain. */
  gatewayConfig: Record<string, string>
  /** An emulator has no screen lock, so none is demanded. */
  isSimulator: boolean
  keychain: Keychain
  featureFlags: { enableSdkPerformanceMetrics: boolean }
}

export interface WalletAddresses {
  eip155?: string
}

export interface ShareMetadata {
  id: string
  status: 'completed' | 'incomplete'
}

export interface WalletProgress {
  status: string
  done: boolean
}

export type OnWalletProgress = (progress: WalletProgress) => void

export interface BackupSecret {
  passwordStorage: { password: string }
}

export interface WalletTransaction {
  to: string
  /** Base units, hex with "0x". */
  value: string
  data: string
}

export interface Simulation {
  /** The transaction would fail. */
  error?: { message: string }
  /** It could not be tried. */
  requestError?: { message: string }
  changes?: unknown[]
}

export interface SigningRequest {
  method: string
  params: unknown
}

export type WalletEvent = 'portal_signingRequested' | 'portal_signingApproved'

export interface MpcWallet {
  doesWalletExist(): Promise<boolean>
  /** Whether this device holds its share of the wallet's key. Without it nothing can be signed. */
  isWalletOnDevice(): Promise<boolean>
  isWalletRecoverable(): Promise<boolean>
  isWalletBackedUp(): Promise<boolean>

  createWallet(onProgress?: OnWalletProgress): Promise<WalletAddresses>
  /** Gives the backup text to be kept elsewhere; only the password opens it. */
  backupWallet(method: BackupMethod, onProgress: OnWalletProgress, secret: BackupSecret): Promise<string>
  /**
   * Puts the share back on this device. The password is tried first: any failure but `wrongPassword` and
   * `unreadableBackup` comes after it has opened the backup.
   */
  provisionWallet(
    cipherText: string,
    method: BackupMethod,
    onProgress: OnWalletProgress,
    secret: BackupSecret,
  ): Promise<void>

  getAddresses(): Promise<WalletAddresses>
  getSigningSharesMetadata(): Promise<ShareMetadata[]>
  getBackupSharesMetadata(): Promise<ShareMetadata[]>
  getClient(): Promise<{ id: string }>
  getBalances(): Promise<{ symbol: string; balance: string }[]>
  simulateTransaction(transaction: WalletTransaction): Promise<Simulation>

  /**
   * Signs a 32-byte hash as it is. Hash and signature are hex without "0x"; the signature is r, s and v.
   * When somebody listens for signing requests, it waits until the request is approved.
   */
  rawSign(hash: string, chainId: string): Promise<string>

  /** Gives the function that ends the subscription. */
  on(event: WalletEvent, listener: (request: SigningRequest) => void): () => void
  emit(event: WalletEvent, request: SigningRequest): void
}
