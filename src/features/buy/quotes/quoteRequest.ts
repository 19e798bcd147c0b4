import { isPayloadValid, type RampQuoteRequest } from '@/features/customer/banking/rampApi'
import { normalizeAmount } from '@/features/customer/decimalStrings'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { formatCryptoFraction, getValueWithoutSpaces } from '@/ui/format/numbers'
import type { SelectedAmount } from '@/ui/inputs/quoteAssets'
import type { RampPaymentMethod } from '../payment-methods/paymentMethodsApi'
import type { Entry } from './quotedAmounts'

interface QuotedPair {
  coin?: AvailableAsset
  fiat?: AvailableAsset
  method?: RampPaymentMethod
}

/** By these names the backend and the analytics know what is bought or sold. */
export const pairCodes = ({ coin, fiat, method }: QuotedPair) => ({
  baseCurrencyCode: coin?.symbol,
  quoteCurrencyCode: fiat?.symbol,
  chain: coin?.chainSymbol,
  paymentMethod: method?.paymentMethod,
})

/** What the price of an amount is asked by. Nothing while a part of it is missing. */
export function quoteRequestOf(pair: QuotedPair, { side, amount }: Entry): RampQuoteRequest | undefined {
  const request = {
    ...pairCodes(pair),
    [side === 'quote' ? 'quoteCurrencyAmount' : 'baseCurrencyAmount']: amount,
  }
  return isPayloadValid(request) ? request : undefined
}

/** An amount of an answer as its field takes it. */
export const fieldAmount = (amount?: string) => getValueWithoutSpaces({ value: formatCryptoFraction(amount) })

/**
 * The two amounts of an answer as their fields take them. The entered one keeps all its digits: the next order takes it
 * from its field, and 1234.56 in the short form is 1234.6.
 */
export const fieldAmounts = (answered: Partial<SelectedAmount>, entered: Entry['side']): SelectedAmount => ({
  base: fieldAmount(answered.base),
  quote: fieldAmount(answered.quote),
  [entered]: normalizeAmount(answered[entered]) || '0',
})
