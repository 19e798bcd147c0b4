import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { colors, space } from '../tokens'
import { FADE_WIDTH } from './TextInput.styles'

/** The colour of the field: a long address that is seen from its start disappears under the button. */
const FIELD = '#E7E7EA'
const FADE = [`${FIELD}00`, FIELD] as const

interface PasteOrClearProps {
  isEmpty: boolean
  onPaste: () => void
  onClear: () => void
}

/** At the end of a field for an address. */
export const PasteOrClear = ({ isEmpty, onPaste, onClear }: PasteOrClearProps) => (
  <Touchable hitSlop={12} onPress={isEmpty ? onPaste : onClear} style={styles.button}>
    {!isEmpty && (
      <LinearGradient colors={FADE} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.fade} />
    )}
    <Text size={17} color={colors['blue-50']}>
      {isEmpty ? 'Paste' : 'Clear'}
    </Text>
  </Touchable>
)

const styles = StyleSheet.create({
  button: { flexShrink: 0, paddingLeft: space('spacing_8'), backgroundColor: FIELD },
  fade: { position: 'absolute', right: '100%', top: 0, bottom: 0, width: FADE_WIDTH },
})
