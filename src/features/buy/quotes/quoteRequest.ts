import { isPayloadValid, type RampQuoteRequest } from '@/features/customer/banking/rampApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { formatCryptoFraction, getValueWithoutSpaces } from '@/ui/format/numbers'
import type { RampPaymentMethod } from '../payment-methods/paymentMethodsApi'
import type { Entry } from './quotedAmounts'

interface QuotedPair {
  coin?: AvailableAsset
  fiat?: AvailableAsset
  method?: RampPaymentMethod
}

/** What the price of an amount is asked by. Nothing while a part of it is missing. */
export function quoteRequestOf(
  { coin, fiat, method }: QuotedPair,
  { side, amount }: Entry,
): RampQuoteRequest | undefined {
  const request = {
    baseCurrencyCode: coin?.symbol,
    quoteCurrencyCode: fiat?.symbol,
    chain: coin?.chainSymbol,
    paymentMethod: method?.paymentMethod,
    [side === 'quote' ? 'quoteCurrencyAmount' : 'baseCurrencyAmount']: amount,
  }
  return isPayloadValid(request) ? request : undefined
}

/** An amount of an answer as its field takes it. */
export const fieldAmount = (amount?: string) => getValueWithoutSpaces({ value: formatCryptoFraction(amount) })
