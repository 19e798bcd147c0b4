import type { CardShippingStatus } from '@/features/customer/cards/cardModel'
import { colors } from '@/ui/tokens'

export interface ShippingInfo {
  title: string
  subtitle: string
  /** Text of the badge. */
  actionText: string
  actionColor: string
  actionBackgroundColor: string
  /** Colour of the texts and the icon. */
  color: string
  gradientColors?: [string, string]
}

const onItsWay = {
  actionColor: colors['blue-50'],
  actionBackgroundColor: colors['blue-5'],
  color: colors['blue-80'],
}

export const shippingInfoMap: Record<`${CardShippingStatus}`, ShippingInfo> = {
  CREATED: {
    title: 'Packaging your card',
    subtitle: 'It should take 3 business days',
    actionText: 'Processing',
    actionColor: '#A08153',
    actionBackgroundColor: '#EBE0D0',
    color: '#715123',
    gradientColors: ['#ECDFCE', '#F7F4EF'],
  },
  IN_PROGRESS: {
    title: 'Your card is on the way',
    subtitle: 'It will be with you in 5-10 business days',
    actionText: 'In transit',
    ...onItsWay,
  },
  COMPLETED: {
    title: 'Your card was delivered',
    subtitle: 'You can now use it',
    actionText: 'Delivered',
    ...onItsWay,
  },
}
