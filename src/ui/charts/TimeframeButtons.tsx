/*
 * Draws a row of tabs from a list of strings and keeps no state: the highlight and aria-selected
 * follow the selected prop, so a press shows only after the parent passes a new one.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'

interface TimeframeButtonsProps<Key extends string> {
  /**
   * Each string is both the React key and the visible text, so duplicates would clash.
   */
  options: readonly Key[]
  /**
   * A value that is not among the options leaves all tabs unselected.
   */
  selected: Key
  /**
   * Also runs when the selected tab is pressed again.
   */
  onSelect: (option: Key) => void
}

/** The buttons that select the period of a chart. */
export const TimeframeButtons = <Key extends string>({
  options,
  selected,
  onSelect,
}: TimeframeButtonsProps<Key>) => (
  <View role="tablist" style={styles.row}>
    {options.map(option => (
      <Touchable
        key={option}
        role="tab"
        aria-selected={option === selected}
        hitSlop={8}
        onPress={() => onSelect(option)}
        style={[styles.button, option === selected && styles.selected]}
      >
        <Text size={13} weight="semi-bold" color={colors['grey-60']}>
          {option}
        </Text>
      </Touchable>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', padding: calcDesignSize(16) },
  button: {
    paddingVertical: calcDesignSize(6),
    paddingHorizontal: calcDesignSize(12),
    borderRadius: calcDesignSize(8),
    backgroundColor: colors['primary-white'],
  },
  selected: { backgroundColor: colors['grey-10'] },
})
