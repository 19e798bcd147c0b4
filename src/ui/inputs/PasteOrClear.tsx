import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { colors, space } from '../tokens'
import { FADE_WIDTH } from './TextInput.styles'

/** The field's background colour. A long address fades into it before the button. */
const FIELD_COLOR = '#E7E7EA'
const FADE = [`${FIELD_COLOR}00`, FIELD_COLOR] as const

/**
 * The touch area is not extended to the left: users who tap behind the last character want to continue typing there,
 * and not to clear the address.
 */
const HIT_SLOP = { top: 12, right: 12, bottom: 12 }

interface PasteOrClearProps {
  isEmpty: boolean
  onPaste: () => void
  onClear: () => void
}

/** The button at the end of a field for an address. */
export const PasteOrClear = ({ isEmpty, onPaste, onClear }: PasteOrClearProps) => (
  <Touchable hitSlop={HIT_SLOP} onPress={isEmpty ? onPaste : onClear} style={styles.button}>
    {!isEmpty && (
      <View style={styles.fade}>
        <LinearGradient colors={FADE} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.colours} />
      </View>
    )}
    <Text size={17} color={colors['blue-50']}>
      {isEmpty ? 'Paste' : 'Clear'}
    </Text>
  </Touchable>
)

const styles = StyleSheet.create({
  button: { flexShrink: 0, paddingLeft: space('spacing_8'), backgroundColor: FIELD_COLOR },
  fade: {
    position: 'absolute',
    right: '100%',
    top: 0,
    bottom: 0,
    width: FADE_WIDTH,
    pointerEvents: 'none',
  },
  colours: { flex: 1 },
})
