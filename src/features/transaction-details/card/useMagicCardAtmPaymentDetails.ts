import { cashWithdrawal } from './cardPaymentContent'
import { useCardPayment } from './useCardPayment'

export const useMagicCardAtmPaymentDetails = () => ({
  ...useCardPayment(cashWithdrawal),
  headerTitle: 'ATM Withdrawal',
})
