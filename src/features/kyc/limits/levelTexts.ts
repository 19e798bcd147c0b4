import type { KycAllowances } from '@/features/customer/identity/kycModel'
import { formatFiatFraction } from '@/ui/format/numbers'
import type { IconName } from '@/ui/primitives/Icon'
import type { ShownLevel } from './accountLevels'

export interface LevelTexts {
  icon: IconName
  title: string
  subtitle: string
  subtitle2?: string
  /** The requirements for the level. The self-custody level has no button, because customers don't apply for it. */
  button?: string
}

export function levelTexts(allowances: KycAllowances): Record<ShownLevel, LevelTexts> {
  const euros = (amount?: number | null) => `€${amount == null ? '' : formatFiatFraction(amount)}`
  const transfers = (level: ShownLevel) => `Transfers ${euros(allowances[level]?.bankOnRamp?.perMonth)}`
  return {
    TIER_0: {
      icon: 'key-round',
      title: 'Self-custody',
      subtitle: 'Self-custody features with no limits',
      subtitle2: 'No fiat services',
    },
    TIER_2: { icon: 'id-card', title: 'Basic', subtitle: transfers('TIER_2'), button: 'Selfie and ID' },
    TIER_3: {
      icon: 'house',
      title: 'Higher',
      subtitle: transfers('TIER_3'),
      button: 'Basic and proof of address',
    },
    TIER_4: {
      icon: 'hand-coins',
      title: 'Highest',
      subtitle: transfers('TIER_4'),
      button: 'Higher and source of wealth',
    },
    TIER_5: {
      icon: 'credit-card',
      title: 'Card',
      subtitle: transfers('TIER_5'),
      subtitle2: `Card payments ${euros(allowances.TIER_5?.cardOnRamp?.perMonth)}`,
      button: 'Get the card',
    },
  }
}
