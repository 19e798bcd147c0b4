import { calcDesignSize, colors } from '../tokens'
import { Icon, type IconName } from './Icon'

/** The icon beside the text of a button. */
export const buttonIcon = (name: IconName, color: keyof typeof colors = 'primary-white') => (
  <Icon name={name} size={calcDesignSize(20)} color={colors[color]} />
)
