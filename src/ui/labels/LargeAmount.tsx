import { Text } from '../primitives/Text'
import type { StyleProp, TextStyle } from 'react-native'

interface LargeAmountProps {
  children: string
  /** In design points, for an amount of usual length. */
  size: number
  textAlign?: TextStyle['textAlign']
  style?: StyleProp<TextStyle>
}

/** How many characters fit on a line at full size. */
const USUAL_LENGTH = 11

/** An amount in large type. A long amount gets a smaller font, because no digit may be cut off. */
export const LargeAmount = ({ children, size, textAlign, style }: LargeAmountProps) => (
  <Text
    size={Math.max(size * Math.min(1, USUAL_LENGTH / children.length), 20)}
    weight="bold"
    textAlign={textAlign}
    style={style}
  >
    {children}
  </Text>
)
