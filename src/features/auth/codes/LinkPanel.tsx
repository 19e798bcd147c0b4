import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { colors, space } from '@/ui/tokens'

interface LinkPanelProps {
  question: string
  action: string
  onPress: () => void
}

/** A link to an alternative, above the buttons of the page. */
export const LinkPanel = ({ question, action, onPress }: LinkPanelProps) => (
  <View style={styles.row}>
    <Text size={15} color={colors['grey-70']}>
      {question}
    </Text>
    <Touchable hitSlop={15} activeOpacity={0.6} onPress={onPress}>
      <Text size={15} weight="medium" color={colors['blue-50']}>
        {action}
      </Text>
    </Touchable>
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingHorizontal: space('spacing_4'),
    paddingBottom: space('spacing_16'),
  },
})
