import type { PropsWithChildren } from 'react'
import { Modal, View } from 'react-native'
import { useCloseOnBack } from '@/platform/hardwareBack/useCloseOnBack'
import { styles } from './dialogs.styles'
import { DialogBackdrop } from './DialogBackdrop'

export interface DialogLayerProps extends PropsWithChildren {
  title: string
  /** Called for the back button, for the Escape key, and for a press outside of the card. */
  onCancel: () => void
}

/** A `Modal` is on top of every sheet and modal screen, and keeps the focus inside. */
export function DialogLayer({ title, onCancel, children }: DialogLayerProps) {
  useCloseOnBack(onCancel)

  return (
    <Modal transparent statusBarTranslucent aria-label={title} onRequestClose={onCancel}>
      <View style={styles.layer}>
        <DialogBackdrop onPress={onCancel} />
        {children}
      </View>
    </Modal>
  )
}
