import { isPayloadValid, type RampQuoteRequest } from '@/features/customer/banking/rampApi'
import { normalizeAmount } from '@/features/customer/decimalStrings'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { formatCryptoFraction, getValueWithoutSpaces } from '@/ui/format/numbers'
import { isSameAmount } from '@/ui/inputs/amountEntry'
import type { SelectedAmount } from '@/ui/inputs/quoteAssets'
import type { RampPaymentMethod } from '../payment-methods/paymentMethodsApi'
import type { Entry } from './quotedAmounts'

interface QuotedPair {
  coin?: AvailableAsset
  fiat?: AvailableAsset
  method?: RampPaymentMethod
}

/** The names that the backend and the analytics use for what is bought or sold. */
export const pairCodes = ({ coin, fiat, method }: QuotedPair) => ({
  baseCurrencyCode: coin?.symbol,
  quoteCurrencyCode: fiat?.symbol,
  chain: coin?.chainSymbol,
  paymentMethod: method?.paymentMethod,
})

/** The request for the price of an amount, or `undefined` while a part of it is missing. */
export function quoteRequestOf(pair: QuotedPair, { side, amount }: Entry): RampQuoteRequest | undefined {
  const request = {
    ...pairCodes(pair),
    [side === 'quote' ? 'quoteCurrencyAmount' : 'baseCurrencyAmount']: amount,
  }
  return isPayloadValid(request) ? request : undefined
}

/** Formats an amount of a response for its input field. */
export const fieldAmount = (amount?: string) => getValueWithoutSpaces({ value: formatCryptoFraction(amount) })

/**
 * Formats both amounts of a response for their input fields. The entered one keeps all its digits if the response
 * confirms it, because the short form of 1234.56 is 1234.6.
 */
export const fieldAmounts = (quoted: Partial<SelectedAmount>, { side, amount }: Entry): SelectedAmount => ({
  base: fieldAmount(quoted.base),
  quote: fieldAmount(quoted.quote),
  ...(isSameAmount(normalizeAmount(quoted[side]) ?? '', amount) && { [side]: amount }),
})
