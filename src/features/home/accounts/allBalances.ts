import type { AllBalances, AvailableAsset, MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import { getImageUrl } from '@/ui/primitives/assets'

/** The stored name of the choice that stands for the whole wallet. */
export const ALL_BALANCES = 'All balances'

/** An amount as the whole-wallet rows keep it: what the backend does not know is nothing. */
export const withFourDecimals = (value?: string | number) => (Number(value) || 0).toFixed(4)

export const allBalancesRow = (
  balances: MagicWalletBalances | undefined,
  euro: AvailableAsset | undefined,
): AllBalances => ({
  name: 'All',
  symbol: 'All',
  totalBalance: withFourDecimals(balances?.totalBalances?.[euro?.id ?? '']),
  logoUrl: getImageUrl('ZorviMagicWalletAll'),
  accountName: ALL_BALANCES,
  balanceSymbol: euro?.symbol,
})
