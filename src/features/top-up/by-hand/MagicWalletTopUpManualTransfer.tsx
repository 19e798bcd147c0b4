import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { TransferByHand } from '@/features/external-wallets/paying/by-hand/TransferByHand'
import { UNTIL_IT_ARRIVES, type DepositNote } from '@/features/external-wallets/paying/DepositNotes'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { InfromationModal } from '@/ui/modals/InfromationModal'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { useMagicWalletTopUpManualTransfer } from './useMagicWalletTopUpManualTransfer'

const NOTES: DepositNote[] = [
  {
    icon: 'triangle-alert',
    text: 'Double-check address, token, and network before sending',
    isWarning: true,
  },
  { icon: 'wallet', text: 'Your crypto will be sent to your Zorvi Wallet' },
  { icon: 'clock', text: 'Funds should arrive within a few seconds' },
  ...UNTIL_IT_ARRIVES,
]

/** Shows what the customer has to send by hand: for an order, or directly to the wallet. */
export function MagicWalletTopUpManualTransfer() {
  const { isBridge, transactionInfoDetails: order } = useRouteParams<'MAGIC_WALLET_TOPUP_MANUAL_TRANSFER'>()
  const { sourceToken } = useMagicWalletStore.use.topUpState()
  // A link can only bring strings, and no order.
  return (isBridge === true ? isRecord(order) : sourceToken) ? <Transfer /> : <GoBack />
}

function Transfer() {
  const { pageProps, details, showInfromationModal, setShowInfromationModal } =
    useMagicWalletTopUpManualTransfer()
  const { bottom } = useSafeAreaInsets()
  return (
    <>
      <PageLayout {...pageProps} scrollEnabled>
        <View style={styles.body}>
          <TransferByHand {...details} notes={NOTES} />
          <View style={{ height: bottom + calcDesignSize(38) }} />
        </View>
      </PageLayout>
      {showInfromationModal && (
        <InfromationModal
          modalContent={showInfromationModal}
          handleDismissModal={() => setShowInfromationModal(undefined)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ body: { marginTop: space('spacing_20') } })
