import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'
import { RouterCtrl, type ModalView } from './controllers/RouterCtrl'
import { useOrientation } from './controllers/useOrientation'
import { useTheme } from './kit/theme'
import { ConnectingView } from './views/ConnectingView'
import { InitialExplorer } from './views/InitialExplorer'
import { QRCodeView } from './views/QRCodeView'
import { ViewAllExplorer } from './views/ViewAllExplorer'
import type { HostProps, ViewProps } from './views/viewProps'

const views: Record<ModalView, ComponentType<ViewProps>> = {
  ConnectWallet: InitialExplorer,
  WalletExplorer: ViewAllExplorer,
  Qrcode: QRCodeView,
  Connecting: ConnectingView,
}

/** The current view of the modal. While there is a search text, the list of all wallets shows instead. */
export function ModalRouter(props: HostProps) {
  const { view } = RouterCtrl.useSnapshot()
  const { background1 } = useTheme()
  const { width, height, isPortrait } = useOrientation()
  const CurrentView = props.searchValue ? ViewAllExplorer : (views[view] ?? InitialExplorer)
  return (
    <View style={[styles.card, { backgroundColor: background1 }]}>
      <CurrentView {...props} windowWidth={width} windowHeight={height} isPortrait={isPortrait} />
    </View>
  )
}

const styles = StyleSheet.create({ card: { overflow: 'hidden', borderRadius: calcDesignSize(24) } })
