import type { ReactElement } from 'react'
import { Svg, Path } from '@/platform/svg'
import { Icon } from '../primitives/Icon'

export enum MAGIC_WALLET_TOPUP_PAYMENT_METHODS {
  SEPA = 'SEPA',
  SWIFT = 'SWIFT',
  FPS = 'FPS',
  APPLEPAY = 'APPLEPAY',
  CARD = 'CARD',
  GOOGLEPAY = 'GOOGLEPAY',
  CRYPTO_TRANSFER = 'CRYPTO_TRANSFER',
  CEX_TRANSFER = 'CEX_TRANSFER',
}

/** The app offers only enabled methods. */
export enum PaymentMethodStatus {
  DISABLED = 'DISABLED',
  SOON = 'SOON',
  ENABLED = 'ENABLED',
}

/** The waves of a contactless payment, in four colours. */
const googlePay = (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" strokeWidth={2.5} strokeLinecap="round">
    <Path d="M5 9.5a6 6 0 0 1 0 5" stroke="#4285F4" />
    <Path d="M9 7a11 11 0 0 1 0 10" stroke="#34A853" />
    <Path d="M13 4.5a16 16 0 0 1 0 15" stroke="#FBBC04" />
    <Path d="M17 2a21 21 0 0 1 0 20" stroke="#EA4335" />
  </Svg>
)

const bankTransfer = { icon: <Icon name="globe" /> }

/** Icons by the backend's `paymentMethod`. A method that is missing here has no icon. */
export const paymentMethodsLogosMappping: Record<string, { icon: ReactElement } | undefined> = {
  SEPA: { icon: <Icon name="landmark" /> },
  SWIFT: bankTransfer,
  FPS: bankTransfer,
  APPLEPAY: { icon: <Icon name="apple" /> },
  CARD: { icon: <Icon name="credit-card" /> },
  GOOGLEPAY: { icon: googlePay },
  CRYPTO_TRANSFER: { icon: <Icon name="wallet" /> },
  CEX_TRANSFER: { icon: <Icon name="arrow-left-right" /> },
}
