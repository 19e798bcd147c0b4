import { settings } from '@/platform/settings'
import type { IProvider, ProviderOptions } from './contract'
import { openApp } from './openApp'

/** Without a project ID from the operator of the relay, no wallet app can be paired. */
export const isPairingAvailable = settings.STAND_INS || settings.WC_PROJECT_ID !== ''

/** The library is large, so it is loaded only here. */
export async function createUniversalProvider(options: ProviderOptions): Promise<IProvider> {
  if (settings.STAND_INS) {
    const { createTestProvider } = await import('./testProvider')
    return createTestProvider()
  }
  const { createRealProvider } = await import('./realProvider')
  return createRealProvider(options)
}

/**
 * Opens a wallet app with a pairing code. Rejects if the app is not installed. With stand-ins, the test wallet opens
 * instead.
 */
export async function openWalletApp(address: string): Promise<void> {
  if (!settings.STAND_INS) return openApp(address)
  const { openTestWallet } = await import('./testProvider')
  openTestWallet(address)
}

/** The test wallet cannot scan a QR code, so the tester presses the code instead. Undefined without stand-ins. */
export const scanWithTestWallet = settings.STAND_INS ? openWalletApp : undefined
