import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { colors, type ColorKey } from '@/ui/tokens'

interface LabelledLineProps {
  left: string
  right: string
  leftColor?: ColorKey
  rightColor?: ColorKey
  isLarge?: boolean
}

/** Two texts at the ends of one line. */
export const LabelledLine = ({
  left,
  right,
  leftColor = 'grey-60',
  rightColor = 'grey-60',
  isLarge = false,
}: LabelledLineProps) => {
  const size = isLarge ? 20 : 17
  const weight = isLarge ? 'semi-bold' : 'regular'
  return (
    <View style={styles.line}>
      <Text size={size} weight={weight} color={colors[leftColor]} style={styles.text}>
        {left}
      </Text>
      <Text size={size} weight={weight} color={colors[rightColor]} textAlign="right" style={styles.text}>
        {right}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { flexShrink: 1 },
})
