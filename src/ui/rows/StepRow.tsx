import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors, space } from '../tokens'

interface StepRowProps {
  /** Position in the list, and number of rows. The last row has no space below it. */
  index: number
  length: number
  icon: ReactNode
  title: string
  desc?: string
  /** Shown in place of the description. */
  customDesc?: ReactNode
  customStyle?: StyleProp<ViewStyle>
}

/** One step of instructions: an icon, and beside it what to do and why. */
export const StepRow = ({ index, length, icon, title, desc, customDesc, customStyle }: StepRowProps) => (
  <View style={[styles.row, index < length - 1 && styles.spaced, customStyle]}>
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>
      <Text size={17} weight="semi-bold">
        {title}
      </Text>
      {customDesc ?? (
        <Text size={15} color={colors['grey-60']}>
          {desc}
        </Text>
      )}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  spaced: { marginBottom: space('spacing_8') },
  icon: { marginRight: space('spacing_8') },
  texts: { flex: 1, gap: calcDesignSize(2) },
})
