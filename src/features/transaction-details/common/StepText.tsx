import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { colors } from '@/ui/tokens'

interface StepTextProps {
  children: string
  link: string
  onPress: () => void
}

/** Tells the customer what to do now, with a link to the data that they need for it. */
export const StepText = ({ children, link, onPress }: StepTextProps) => (
  <Text size={15} color={colors['grey-60']}>
    {`${children} `}
    <TextLink size={15} onPress={onPress}>
      {link}
    </TextLink>
  </Text>
)
