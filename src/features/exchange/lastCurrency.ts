import type { SelectedMagicWalletAccount } from '@/features/customer/wallet/walletStore'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { lastExchangeInCurrency } = LOCAL_STORAGE_KEYS.insecure

/** The currency that the customer exchanged from last: "EUR" or "USD". */
export const rememberCurrency = (accountName = 'EUR') =>
  secureStorage.set(lastExchangeInCurrency, accountName)

/** The currency to begin with: of the account that the home shows, else the last one. */
export function defaultCurrency(selected: SelectedMagicWalletAccount) {
  if ('name' in selected) return secureStorage.get(lastExchangeInCurrency) || 'EUR'
  return selected.accountName || 'EUR'
}
