import type { PropsWithChildren } from 'react'
import { Modal, Pressable, View } from 'react-native'
import { styles } from './dialogs.styles'

export interface DialogLayerProps extends PropsWithChildren {
  title: string
  /** The back key, Escape, or a press beside the card. */
  onCancel: () => void
}

/** A window of its own lies above every sheet and modal screen, and keeps the focus inside. */
export function DialogLayer({ title, onCancel, children }: DialogLayerProps) {
  return (
    <Modal transparent statusBarTranslucent aria-label={title} onRequestClose={onCancel}>
      <View style={styles.layer}>
        <Pressable style={styles.shade} tabIndex={-1} aria-hidden onPress={onCancel} />
        {children}
      </View>
    </Modal>
  )
}
