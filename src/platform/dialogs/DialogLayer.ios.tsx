import { KeyboardAvoidingView } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import type { DialogLayerProps } from './DialogLayer'
import { styles } from './dialogs.styles'
import { DialogBackdrop } from './DialogBackdrop'

/** iOS refuses to open a modal window from below a modal screen; an overlay lies above both. */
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
