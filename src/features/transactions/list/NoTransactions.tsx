import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** The content of a card that has no transactions yet. */
export const NoTransactions = ({ message = 'Your transfers will appear here' }: { message?: string }) => (
  <View style={styles.content}>
    <Icon name="arrow-right-left" size={calcDesignSize(32)} color={colors['grey-50']} />
    <Text size={17} textAlign="center">
      {message}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: calcDesignSize(12), padding: space('spacing_24') },
})
