import { Modal, Pressable, StyleSheet, View } from 'react-native'
import { ModalCtrl } from './controllers/ModalCtrl'
import { RouterCtrl } from './controllers/RouterCtrl'
import { Toast } from './kit/Toast'
import { ModalBackcard } from './ModalBackcard'
import { ModalRouter } from './ModalRouter'
import { useConfigure, type ConfigureProps } from './useConfigure'
import type { HostProps } from './views/viewProps'

interface WalletConnectModalProps extends ConfigureProps, HostProps {
  /** True for a sheet over the screen, which `open` shows. Otherwise the modal is a block in the page. */
  isModal?: boolean
}

/**
 * Lists wallet apps and opens the chosen one with a pairing code, or shows the code for a wallet on another device. All
 * screens with this modal share its state: see `useWalletConnectModal` and `useOwnWalletSession`.
 */
export function WalletConnectModal({ isModal, ...props }: WalletConnectModalProps) {
  useConfigure(props)
  const { open } = ModalCtrl.useSnapshot()

  if (!isModal) {
    return (
      <View>
        <ModalRouter {...props} />
        <Toast isInPage />
      </View>
    )
  }
  const back = () => (RouterCtrl.state.history.length > 1 ? RouterCtrl.goBack() : ModalCtrl.close())
  return (
    <Modal visible={open} transparent statusBarTranslucent animationType="slide" onRequestClose={back}>
      <Pressable style={styles.backdrop} aria-label="Close" onPress={ModalCtrl.close} />
      <View>
        <ModalBackcard onClose={ModalCtrl.close} />
        <ModalRouter onCopyClipboard={props.onCopyClipboard} />
        <Toast />
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({ backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' } })
