import { post } from '@/services/api/requests'

/** Only an order that still waits for the customer's transfer can be cancelled. */
export const postCancelTransaction = ({ id }: { id: string }) =>
  post<unknown>('banking/cancel', { transactionGroupId: id })
