import type { IconName } from '@/ui/primitives/Icon'

const icons = {
  wallet: 'wallet',
  coin: 'coins',
  identity: 'id-card',
  bank: 'landmark',
  tracking: 'search',
  speed: 'clock',
  conversion: 'refresh-cw',
  savings: 'piggy-bank',
} satisfies Record<string, IconName>

interface StepsRow {
  icon: IconName
  title: string
  desc: string
  /** A link to the price comparison follows the description. */
  hasComparison?: boolean
}

export interface StepsPage {
  headline: string
  /** Key of the picture. */
  image: string
  description: string
  rows: StepsRow[]
}

const row = (kind: keyof typeof icons, title: string, desc: string, hasComparison = false): StepsRow => ({
  icon: icons[kind],
  title,
  desc,
  hasComparison,
})

/** How to sell crypto to a bank account. */
export const sellPages: StepsPage[] = [
  {
    headline: 'Set up your transfer',
    image: 'Clock3D',
    description: 'Cash out in seconds',
    rows: [
      row('wallet', 'Connect your wallet', 'Link your wallet to move funds securely, with your approval'),
      row('coin', 'Pick your crypto', 'Make sure you have enough balance for your chosen token'),
      row('identity', 'Verify your identity', 'We’ll quickly verify you to keep things safe and compliant'),
    ],
  },
  {
    headline: 'Transfer from\nyour wallet',
    image: 'waitlist-buy-crypto-cell-no-bg',
    description: 'Send tokens to Zorvi anytime and check the transfer status in the app',
    rows: [
      row('wallet', 'Send your tokens', 'Use your wallet app or transfer manually with our address'),
      row('tracking', 'Track your transfer', 'Monitor your transfer on the home or transfers page'),
      row('speed', 'Funds arrive fast', 'Most transfers are instant, some chains may take up to 30 minutes'),
    ],
  },
  {
    headline: 'Fiat in \nin your bank',
    image: 'waitlist-bank-transfers-cell-no-bg',
    description: 'Transfer from your wallet, and fiat arrives shortly',
    rows: [
      row('conversion', 'Crypto to Cash', 'Your tokens convert to the fiat currency you choose'),
      row('savings', 'No fees, more savings', 'We don’t charge for conversion. Compare us to others', true),
      row('bank', 'Check your balance', 'Your fiat shows up in your bank instantly or within 1 business day'),
    ],
  },
]

/** How to buy crypto by bank transfer. */
export const buyPages = (fiat: string): StepsPage[] => [
  {
    headline: 'Set up your IBAN',
    image: 'Clock3D',
    description:
      'Your account details’ reference is unique to you. Together with our IBAN, you can configure it to convert fiat into any crypto(s). Setting up is easy',
    rows: [
      row(
        'coin',
        'Choose your crypto',
        `Every time you transfer ${fiat} into our IBAN with your reference it gets converted automatically to 1 or more tokens that you configure`,
      ),
      row(
        'identity',
        'Identity Verification',
        'We need to verify your identity to keep your account safe and to comply with local regulation ',
      ),
      row('wallet', 'Connect a non-custodial wallet', 'A wallet is needed to deposit your tokens'),
    ],
  },
  {
    headline: 'Transfer from your bank',
    image: 'waitlist-bank-transfers-cell-no-bg',
    description: `You can transfer ${fiat} to your Zorvi IBAN 24/7, 365. Depending on your bank it will arrive instantly, if it hasn’t you can check the status at any time`,
    rows: [
      row(
        'bank',
        'Transfer from your bank',
        'In your personal bank account, initiate a transfer to your Zorvi account details',
      ),
      row(
        'tracking',
        'Track the progress here',
        'From the home or transfers page, you can check each purchase. If you don’t see it, you may have to wait a few minutes',
      ),
      row(
        'speed',
        'It should take only a few seconds',
        'Depending on your bank it could take up to 1 business days',
      ),
    ],
  },
  {
    headline: 'Crypto lands in your wallet',
    image: 'waitlist-buy-crypto-cell-no-bg',
    description:
      'After you transfer to your IBAN, the conversion happens automatically, your tokens will be deposited shortly',
    rows: [
      row('conversion', 'Fiat to crypto', `Your ${fiat} gets converted to the tokens you’ve chosen`),
      row(
        'savings',
        'The cheapest fiat to crypto',
        'We charge no fees to convert fiat to crypto, you can check out how we compare to other players',
        true,
      ),
      row(
        'wallet',
        'Check your wallet',
        'Once the conversion is finalized the tokens will appear in your wallet balance',
      ),
    ],
  },
]
