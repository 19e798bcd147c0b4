import { type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from '../primitives/Icon'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'

interface InformationProps {
  onPress?: () => void
  customStyle?: StyleProp<ViewStyle>
  fillColor?: string
  /** Shows another, smaller icon. */
  isDarkIcon?: boolean
}

/** A small button that opens an explanation of the text beside it. */
export function Information({
  onPress,
  customStyle,
  fillColor = colors['grey-60'],
  isDarkIcon,
}: InformationProps) {
  return (
    <Touchable aria-label="Information" hitSlop={10} onPress={onPress} style={customStyle}>
      {isDarkIcon ? (
        <Icon name="badge-info" size={16} color={fillColor} />
      ) : (
        <Icon name="info" size={calcDesignSize(20)} color={fillColor} />
      )}
    </Touchable>
  )
}
