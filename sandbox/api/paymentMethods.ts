import { Hono } from 'hono'
import type { RampPaymentMethods } from '@/features/buy/payment-methods/paymentMethodsApi'
import { accountOf } from '../core/accounts'
import { respond } from '../core/responses'
import type { Sandbox } from '../core/sandbox'

const method = (paymentMethod: string, displayName: string, etaDescription: string, isDefault = false) => ({
  paymentMethod,
  displayName,
  etaDescription,
  status: 'ENABLED',
  isDefault,
})

const TOP_UP = [
  method('SEPA', 'Bank transfer', 'Within 1 business day', true),
  method('CRYPTO_TRANSFER', 'Crypto wallet', 'In a few minutes'),
  method('CEX_TRANSFER', 'Crypto exchange', 'In a few minutes'),
  { ...method('APPLEPAY', 'Apple Pay', 'At once'), status: 'SOON' },
  { ...method('GOOGLEPAY', 'Google Pay', 'At once'), status: 'SOON' },
]

const SEND = [method('CRYPTO_TRANSFER', 'Crypto wallet', 'Less than 5s', true)]

/** For purchases and sales, by currency. */
const RAMP: RampPaymentMethods = {
  EUR: [
    { paymentMethod: 'SEPA', paymentDisplayName: 'Bank transfer', paymentEta: 'Within 1 business day' },
    {
      paymentMethod: 'SWIFT',
      paymentDisplayName: 'Bank transfer (SWIFT)',
      paymentEta: '2 to 5 business days',
    },
    { paymentMethod: 'CARD', paymentDisplayName: 'Debit or credit card', paymentEta: 'At once' },
  ],
}

/** The payment methods for adding, sending, buying and selling. */
export function paymentMethodsApi(sandbox: Sandbox) {
  const api = new Hono()
  for (const [movement, methods] of Object.entries({ 'top-up': TOP_UP, send: SEND })) {
    api.get(`/quote/payment-methods/${movement}`, c => {
      accountOf(c, sandbox)
      return respond(c, methods)
    })
  }
  api.get('/quote/payment_methods/currencies', c => {
    accountOf(c, sandbox)
    return respond(c, RAMP)
  })
  return api
}
