import { getImageUrl } from '@/ui/primitives/assets'
import type { IconName } from '@/ui/primitives/Icon'

export interface IntroFeatureRow {
  icon: IconName
  title: string
  desc: string
}

interface IntroPage {
  title: string
  image: { uri: string; aspectRatio: number }
  /** Shown over the picture. */
  headline?: string
  subheadline?: string
  features: IntroFeatureRow[]
}

export const walletPage: IntroPage = {
  title: 'Meet Zorvi Wallet',
  image: { uri: getImageUrl('magic-wallet-intro'), aspectRatio: 1 },
  subheadline: "World's First",
  headline: 'Onchain \nBank account',
  features: [
    { icon: 'shield-check', title: 'Full self-custody', desc: 'You are in control' },
    { icon: 'mail-check', title: 'Recover with email', desc: 'Easily restore your wallet' },
    { icon: 'coins', title: 'Spend Stablecoins 1:1', desc: 'Digital USD, EUR, GBP accounts' },
    { icon: 'vault', title: 'High-Yield Savings Vaults', desc: 'One-click access to DeFi' },
    { icon: 'fuel', title: 'No Gas Fees', desc: 'We cover in-app transaction' },
  ],
}

export const linkWalletsPage: IntroPage = {
  title: 'Link your wallets',
  image: { uri: getImageUrl('connect-your-wallets'), aspectRatio: 1.6 },
  features: [
    { icon: 'shopping-bag', title: 'Buy directly to your wallet', desc: '20+ tokens in 5+ chains' },
    {
      icon: 'banknote-arrow-down',
      title: 'Cash out your gains',
      desc: 'Take your profits to your bank account',
    },
    { icon: 'send', title: 'Send crypto to anyone', desc: 'Use WhatsApp or other messaging apps' },
    { icon: 'waypoints', title: 'Bridge for free', desc: 'Any token on any chain with no fees' },
  ],
}
