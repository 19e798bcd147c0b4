import { mixed, number, string } from 'yup'

/** Fields that several requests share. */

/** Accepts blanks around the address, as the customer typed it. `normalizeEmail` removes them. */
export const email = () =>
  string()
    .max(254)
    .matches(/^\s*[^\s@]+@[^\s@]+\s*$/, 'This is not an e-mail address')
export const pin = () => string().matches(/^\d{6}$/, 'A PIN has six digits')
export const otpCode = () => string().matches(/^\d{6}$/, 'A code has six digits')
export const token = () => string().min(1).max(4096)
export const phone = () => string().matches(/^\+\d{6,15}$/, 'This is not a phone number')
export const shortText = () => string().max(200)
export const hash = () => string().matches(/^0x[0-9a-f]{64}$/i)
export const signature = () => string().matches(/^0x[0-9a-f]{130}$/i, 'This is not a signature')
export const evmAddress = () => string().matches(/^0x[0-9a-f]{40}$/i, 'This is not a wallet address')
/** An address on any chain whose wallets can be linked. */
export const walletAddress = () =>
  string().matches(/^(0x[0-9a-f]{40}|(?!0x)[0-9a-z]{26,62})$/i, 'This is not a wallet address')
export const amount = () => number().positive().max(1e12)
/** An amount from a quote: a number or a decimal string. */
export const quotedAmount = () =>
  mixed<number | string>((value): value is number | string => /^\d+(\.\d+)?$/.test(String(value))).test(
    'positive',
    'This is not an amount',
    value => value === undefined || (Number(value) > 0 && Number(value) <= 1e12),
  )
export const oneOf = <Value extends string | number>(...values: Value[]) => mixed<Value>().oneOf(values)
