import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { colors } from '../tokens'

export interface SectionHeaderProps {
  labelName?: string
  /** A single space hides the button, and shows only the title. */
  rightButtonLabel?: string
  onPressRightButton?: () => void
}

/** For a title without a button: the header is shown only if all of its properties are set. */
export const titleOnly = { rightButtonLabel: ' ', onPressRightButton: () => undefined }

/** The line above a card: a title and a text button. It is shown only if all three properties are set. */
export function SectionHeader({
  labelName,
  rightButtonLabel,
  onPressRightButton,
  style,
  buttonTestID,
}: SectionHeaderProps & { style?: StyleProp<ViewStyle>; buttonTestID?: string }) {
  if (!labelName || !rightButtonLabel || !onPressRightButton) return null
  const invisible = !rightButtonLabel.trim()
  return (
    <View style={[styles.row, style]}>
      <Text size={20} weight="semi-bold" style={styles.title} role="heading">
        {labelName}
      </Text>
      <Touchable
        aria-hidden={invisible}
        tabIndex={invisible ? -1 : 0}
        onPress={onPressRightButton}
        testID={buttonTestID ?? (rightButtonLabel.trim() || undefined)}
      >
        <Text size={16} color={colors['blue-50']}>
          {rightButtonLabel}
        </Text>
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
})
