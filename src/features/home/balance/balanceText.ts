import type { LinkedAccount } from '@/features/customer/linked-wallets/linkedWalletStore'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { SelectedMagicWalletAccount } from '@/features/customer/wallet/walletStore'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'

/** The texts of the selected account's balance. */
export interface BalanceText {
  /** The currency sign before the amount. */
  currency: string
  /** Empty until it has loaded. */
  amount: string
  secondLine: string
}

const fiat = (value?: string) => (value ? formatFiatFraction(value) : '')

/** The value of an account in euros, "0" if the backend didn't send one. */
const inEuros = (euro: AvailableAsset | null | undefined, values?: Record<string, string>) =>
  values?.[euro?.id ?? ''] || '0'

export function walletBalanceText(account?: SelectedMagicWalletAccount, euro?: AvailableAsset): BalanceText {
  if (!account) return { currency: '', amount: '', secondLine: '' }
  if ('name' in account) {
    return {
      currency: getFiatSymbol(account.balanceSymbol),
      amount: fiat(account.totalBalance),
      secondLine: '',
    }
  }
  const { accountName, asset, balance, quoteValues } = account
  return {
    currency: getFiatSymbol(asset.symbol),
    amount: fiat(balance),
    secondLine:
      accountName === 'EUR'
        ? ''
        : `${getFiatSymbol(euro?.symbol)}${formatFiatFraction(inEuros(euro, quoteValues))}`,
  }
}

export const isAllTokens = ({ name, symbol }: LinkedAccount) => name === 'All' || symbol === 'All'

export function linkedBalanceText(account: LinkedAccount, euro?: AvailableAsset | null): BalanceText {
  const currency = getFiatSymbol(account.quote_asset_symbol)
  if (isAllTokens(account)) {
    const total = Number(account.value_in_quote_asset) ? account.value_in_quote_asset : '0'
    return { currency, amount: fiat(total), secondLine: ' ' }
  }
  return {
    currency,
    amount: fiat(inEuros(euro, account.quote_values)),
    secondLine: `${formatCryptoFraction(account.balance)} ${account.symbol ?? ''}`,
  }
}
