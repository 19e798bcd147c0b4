import type { AllBalances, AvailableAsset, MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { getImageUrl } from '@/ui/primitives/assets'

/** Stored as the account's name when the customer selects the whole wallet. */
export const ALL_BALANCES = 'All balances'

/** The format of a wallet's total. A missing value becomes "0.0000". */
export const withFourDecimals = (value?: string | number) => (Number(value) || 0).toFixed(4)

export const allBalancesRow = (
  balances: MagicWalletBalances,
  euro: AvailableAsset | undefined,
): AllBalances => ({
  name: 'All',
  symbol: 'All',
  totalBalance: withFourDecimals(balances.totalBalances?.[euro?.id ?? '']),
  logoUrl: getImageUrl('ZorviMagicWalletAll'),
  accountName: ALL_BALANCES,
  balanceSymbol: euro?.symbol,
})
