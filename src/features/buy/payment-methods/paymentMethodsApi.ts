import { get } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'

export interface RampPaymentMethod {
  /** "SEPA", "CARD", ... */
  paymentMethod: string
  paymentDisplayName: string
  /** When the money arrives, as text for the customer. */
  paymentEta: string
}

/** The payment methods by the symbol of a currency. The first one is the default. */
export type RampPaymentMethods = Partial<Record<string, RampPaymentMethod[]>>

export const getPaymentMethods = () => get<RampPaymentMethods>('quote/payment_methods/currencies')

/** What callers get until the table has loaded: an empty list, not an empty table. */
const none = [] as unknown as RampPaymentMethods

export const useGetPaymentMethods = createQueryUnit('paymentMethods', getPaymentMethods, { empty: none })
