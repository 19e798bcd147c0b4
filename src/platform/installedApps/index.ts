import { Linking, Platform } from 'react-native'

/**
 * Whether an app is on the phone, by an address that it takes or by its Android id. The systems answer only for
 * the apps that the build names to them: see `WALLET_SCHEMES` in `app.config.js` and `plugins/withWalletApps.js`.
 */
export async function isAppInstalled(address?: string, androidId?: string): Promise<boolean> {
  if (address && (await Linking.canOpenURL(address))) return true
  if (Platform.OS !== 'android' || !androidId) return false
  const { getApplicationIconAsync } = await import('expo-intent-launcher')
  // Rejects when there is no such app.
  return getApplicationIconAsync(androidId).then(
    () => true,
    () => false,
  )
}
