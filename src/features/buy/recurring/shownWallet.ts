import { removeAndTrimSubstring } from '@/features/external-wallets/walletImages'
import { formatFullName } from '@/features/auth/formatName'
import type { AutoBuyWallet } from './autoBuy'

/**
 * Name of the wallet's app, such as "Trust Wallet". An address that was linked by hand has no app, so it is named after
 * its chains.
 */
export function walletAppName({ walletName, chainType }: Partial<AutoBuyWallet>) {
  const name = removeAndTrimSubstring(walletName) ?? ''
  const isUnnamed = name === 'UNKNOWN' || walletName === 'Crypto Wallet'
  return `${isUnnamed ? formatFullName(chainType) : name} Wallet`
}
