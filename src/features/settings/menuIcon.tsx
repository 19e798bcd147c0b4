import { Icon, type IconName } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'

export const menuIcon = (name: IconName, color: string = colors['primary-black']) => (
  <Icon name={name} size={calcDesignSize(24)} color={color} />
)

/** For the end of a row that opens another page. */
export const chevronRight = <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
