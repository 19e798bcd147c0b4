import { Text } from '../primitives/Text'
import type { StyleProp, TextStyle } from 'react-native'

interface SumProps {
  children: string
  /** In design points, for a sum of usual length. */
  size: number
  textAlign?: TextStyle['textAlign']
  style?: StyleProp<TextStyle>
}

/** Characters that fit in one line at full size. */
const USUAL_LENGTH = 11

/** A sum of money in large type. A long one is written smaller, for no digit of it may be cut off. */
export const LargeAmount = ({ children, size, textAlign, style }: SumProps) => (
  <Text
    size={Math.max(size * Math.min(1, USUAL_LENGTH / children.length), 20)}
    weight="bold"
    textAlign={textAlign}
    style={style}
  >
    {children}
  </Text>
)
