import { StyleSheet, View } from 'react-native'
import { settings } from '@/platform/settings'
import { providerMetadata, sessionParams } from '../wallet-connect-modal/sessionRequest'
import { WalletConnectModal } from '../wallet-connect-modal/WalletConnectModal'
import type { LinkedWalletPayment } from './contract'

/** Keeps a pairing code ready for the wallet app that pays, and opens that app. It is invisible. */
export const HiddenPairing = (props: LinkedWalletPayment['walletConnectProps']) => (
  <View style={styles.unseen}>
    <WalletConnectModal
      {...props}
      isModal={false}
      projectId={settings.WC_PROJECT_ID}
      providerMetadata={providerMetadata}
      sessionParams={sessionParams}
      searchValue=""
    />
  </View>
)

const styles = StyleSheet.create({ unseen: { display: 'none' } })
