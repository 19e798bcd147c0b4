import { Pressable, StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { colors, space } from '@/ui/tokens'

interface LinkPanelProps {
  question: string
  action: string
  onPress: () => void
}

/** Another way on, above the buttons of the page. */
export const LinkPanel = ({ question, action, onPress }: LinkPanelProps) => (
  <View style={styles.row}>
    <Text size={15} color={colors['grey-70']}>
      {question}
    </Text>
    <Pressable
      role="button"
      hitSlop={15}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <Text size={15} weight="medium" color={colors['blue-50']}>
        {action}
      </Text>
    </Pressable>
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
  pressed: { opacity: 0.6 },
})
