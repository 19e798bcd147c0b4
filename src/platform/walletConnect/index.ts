import { settings } from '@/platform/settings'
import type { IProvider, ProviderOptions } from './contract'
import { openApp } from './openApp'

/** Without an id of the relay's operator no wallet app can be paired. */
export const isPairingAvailable = settings.STAND_INS || settings.WC_PROJECT_ID !== ''

/** The library is large: it is fetched here and not before. */
export async function createUniversalProvider(options: ProviderOptions): Promise<IProvider> {
  if (settings.STAND_INS) {
    const { createTestProvider } = await import('./testProvider')
    return createTestProvider()
  }
  const { createRealProvider } = await import('./realProvider')
  return createRealProvider(options)
}

/** Opens a wallet app with a pairing code. Rejects when there is no such app; with stand-ins the test wallet answers. */
export async function openWalletApp(address: string): Promise<void> {
  if (!settings.STAND_INS) return openApp(address)
  const { openTestWallet } = await import('./testProvider')
  openTestWallet(address)
}

/** Nobody has a phone that scans for the test wallet, so it is given the code by a press. Absent without stand-ins. */
export const scanWithTestWallet = settings.STAND_INS ? openWalletApp : undefined
