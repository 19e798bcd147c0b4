import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** Heads the payment details of what the wallet itself has sent. */
export const InstantTransfer = () => (
  <View style={styles.head}>
    <View style={styles.line}>
      <Icon name="send" size={calcDesignSize(24)} color={colors['blue-50']} />
      <View>
        <Text size={17} weight="semi-bold">
          Zorvi Transfer
        </Text>
        <Text size={15} color={colors['grey-60']}>
          Instant
        </Text>
      </View>
    </View>
    <View style={styles.rule} />
  </View>
)

const styles = StyleSheet.create({
  head: { gap: space('spacing_16'), marginBottom: space('spacing_16') },
  line: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_10') },
  rule: { width: '96%', height: 1, alignSelf: 'flex-end', backgroundColor: colors['grey-20'] },
})
