import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** The look of buttons that use the backup password. Their label can be long, so the icon stands close to it. */
export const passwordButton = {
  rightIcon: <Icon name="fingerprint" size={calcDesignSize(18)} color={colors['primary-white']} />,
  buttonCustomStyle: { gap: space('spacing_6') },
}
