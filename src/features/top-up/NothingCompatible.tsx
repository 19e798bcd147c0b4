import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** Shown instead of the list if no token can pay for the top-up. */
export const NothingCompatible = ({ children }: { children: string }) => (
  <View style={styles.notice}>
    <Icon name="coins" size={calcDesignSize(32)} color={colors['grey-50']} />
    <Text size={17} textAlign="center" color={colors['grey-70']}>
      {children}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space('spacing_12'), padding: space('spacing_24') },
})
