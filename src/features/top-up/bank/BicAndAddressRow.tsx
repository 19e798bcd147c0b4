import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, figureFont } from '@/ui/tokens'

interface BicAndAddressRowProps {
  label: string
  value: string
  index?: number
  onPress: () => void
}

/** Looks like the rows that copy their value, but opens a sheet. */
export const BicAndAddressRow = ({ label, value, onPress }: BicAndAddressRowProps) => (
  <Touchable onPress={onPress} aria-label={`${label} ${value}`} style={styles.row} testID={`${label}-copy`}>
    <View style={styles.texts}>
      <Text size={17} color={colors['grey-60']}>
        {label}
      </Text>
      <Text size={17} weight="bold" color={colors['blue-50']} style={figureFont}>
        {value}
      </Text>
    </View>
    <Icon name="chevron-right" size={calcDesignSize(24)} color={colors['blue-50']} />
  </Touchable>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1 },
})
