import { formatNumber } from '@/ui/format/numbers'
import type { IconName } from '@/ui/primitives/Icon'

export interface PaymentStep {
  icon: IconName
  title: string
  desc: string
  /** Shown once the step is done. */
  badge?: string
}

interface Payment {
  coin: string
  currency: string
  total: string
  isTopUp: boolean
}

/** What the customer does for a bank payment, and what happens after that. */
export const paymentSteps = ({ coin, currency, total, isTopUp }: Payment): PaymentStep[] => [
  {
    icon: 'landmark',
    title: 'Set up your IBAN',
    desc: isTopUp
      ? 'Verify your identity and receive dedicated details'
      : `Configure your IBAN to automatically convert ${currency} into ${coin}`,
    badge: 'Done',
  },
  {
    icon: 'banknote',
    title: `Transfer ${formatNumber(total)} ${currency}`,
    desc: isTopUp
      ? 'Your EUR will be deposited in your Zorvi digital wallet within seconds'
      : 'Transfer from your bank to your account details',
  },
  {
    icon: 'wallet',
    title: `${coin} will land in your wallet`,
    desc: `Your ${currency} will be converted to ${coin} and deposited in your wallet within seconds`,
  },
]
