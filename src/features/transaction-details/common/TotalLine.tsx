import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { DashedLine } from '@/ui/rows/DashedLine'
import { colors, figureFont, space } from '@/ui/tokens'

/** The last line of a summary, under its rows. */
export const TotalLine = ({ label = 'Total', value }: { label?: string; value: string }) => (
  <>
    <DashedLine customStyle={styles.dashes} />
    <View style={styles.line}>
      <Text size={17} color={colors['grey-60']}>
        {label}
      </Text>
      <Text size={17} weight="medium" textAlign="right" style={styles.value}>
        {value}
      </Text>
    </View>
  </>
)

const styles = StyleSheet.create({
  dashes: { marginVertical: space('spacing_12') },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: space('spacing_8') },
  value: { ...figureFont, flexShrink: 1 },
})
