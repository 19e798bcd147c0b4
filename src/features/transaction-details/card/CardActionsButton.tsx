import { StyleSheet } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** A link to what the customer can do after a declined payment, for example add money. */
export const CardActionsButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Touchable onPress={onPress} hitSlop={10} style={styles.row}>
    <Text size={15} color={colors['blue-50']}>
      {title}
    </Text>
    <Icon name="chevron-right" size={calcDesignSize(12)} color={colors['blue-50']} />
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_2') },
})
