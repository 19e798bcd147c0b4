import { settings } from '@/platform/settings'

const providerLogo = (name: string) => `${settings.ASSETS_BUCKET_BASE}app-icons/logos/${name}_logo.png`

/** The providers that a price comparison can show, by their name in a quote. */
export const providerMapping: Record<string, { displayName: string; logoUrl: string }> = {
  ZORVI: { displayName: 'Zorvi', logoUrl: providerLogo('zorvi') },
  COINBASE: { displayName: 'Coinbase', logoUrl: providerLogo('coinbase') },
  RAMP: { displayName: 'Ramp', logoUrl: providerLogo('ramp') },
  MOONPAY: { displayName: 'Moonpay', logoUrl: providerLogo('moonpay') },
}
