import type { PropsWithChildren } from 'react'
import { Modal, View } from 'react-native'
import { useCloseOnBack } from '@/platform/hardwareBack/useCloseOnBack'
import { styles } from './dialogs.styles'
import { DialogBackdrop } from './DialogBackdrop'

export interface DialogLayerProps extends PropsWithChildren {
  title: string
  /** The back key, Escape, or a press beside the card. */
  onCancel: () => void
}

/** A window of its own lies above every sheet and modal screen, and keeps the focus inside. */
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
