import { Icon, type IconName } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'

export const tileIcon = (name: IconName) => (
  <Icon name={name} size={calcDesignSize(20)} color={colors['primary-white']} />
)
