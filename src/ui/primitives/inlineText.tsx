import { colors } from '../tokens'
import { Text } from './Text'

interface TextLinkProps {
  /** Font size of the sentence around it, in design points. */
  size?: number
  onPress: () => unknown
  children: string
}

/** A link, within a sentence or on its own. */
export const TextLink = ({ size = 17, onPress, children }: TextLinkProps) => (
  <Text size={size} color={colors['blue-50']} onPress={() => void onPress()}>
    {children}
  </Text>
)

export const Strong = ({ children }: { children: string }) => (
  <Text size={17} weight="semi-bold">
    {children}
  </Text>
)
