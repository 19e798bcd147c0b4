import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { scanWithTestWallet } from '@/platform/walletConnect'
import { calcDesignSize, space } from '@/ui/tokens'
import { WcConnectionCtrl } from '../controllers/connectionCtrls'
import { ToastCtrl } from '../controllers/ToastCtrl'
import { SvgCopyLarge } from '../kit/icons'
import { ModalHeader } from '../kit/ModalHeader'
import { Text } from '../kit/Text'
import { ThemeCtrl, useTheme } from '../kit/theme'
import { Touchable } from '../kit/Touchable'
import { QRCode } from '../qr/QRCode'
import { copyUri } from './copyUri'
import type { ViewProps } from './viewProps'

/** Shows the pairing code as a QR code, for a wallet app on another device. */
export function QRCodeView({ onCopyClipboard, isPortrait, windowHeight, windowWidth }: ViewProps) {
  const { pairingUri, pairingError } = WcConnectionCtrl.useSnapshot()
  const { themeMode } = ThemeCtrl.useSnapshot()
  const theme = useTheme()
  const widest = windowWidth * 0.8
  // In a wide browser window the app is only as wide as a phone.
  const size = Math.round(isPortrait ? widest : Math.min(windowHeight * 0.6, widest))

  useEffect(() => {
    if (pairingError) ToastCtrl.openToast('Connection request declined', 'error')
  }, [pairingError])

  return (
    <>
      <ModalHeader
        title="Scan the code"
        actionIcon={
          <SvgCopyLarge width={COPY} height={COPY} fill={pairingUri ? theme.accent : theme.foreground3} />
        }
        actionLabel="Copy the code"
        onActionPress={onCopyClipboard && (() => copyUri(onCopyClipboard))}
        actionDisabled={!pairingUri}
      />
      {pairingUri ? (
        <View style={styles.code}>
          <QRCode uri={pairingUri} size={size} theme={themeMode} />
          {scanWithTestWallet && (
            <Touchable onPress={() => void scanWithTestWallet?.(pairingUri)}>
              <Text color={theme.accent}>Scan with the test wallet</Text>
            </Touchable>
          )}
        </View>
      ) : (
        <ActivityIndicator color={theme.black} style={{ height: size }} aria-label="Loading" />
      )}
    </>
  )
}

const COPY = calcDesignSize(22)

const styles = StyleSheet.create({
  code: { alignItems: 'center', gap: space('spacing_8'), paddingBottom: space('spacing_16') },
})
