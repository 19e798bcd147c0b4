import { KeyboardAvoidingView } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import type { DialogLayerProps } from './DialogLayer'
import { styles } from './dialogs.styles'
import { DialogBackdrop } from './DialogBackdrop'

/** iOS cannot open a `Modal` from a screen below a modal screen. This overlay is on top of both. */
export function DialogLayer({ title, onCancel, children }: DialogLayerProps) {
  return (
    <FullWindowOverlay>
      <KeyboardAvoidingView
        behavior="padding"
        style={styles.layer}
        accessibilityViewIsModal
        aria-label={title}
      >
        <DialogBackdrop onPress={onCancel} />
        {children}
      </KeyboardAvoidingView>
    </FullWindowOverlay>
  )
}
