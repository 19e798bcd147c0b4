import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { TransferByHand } from '@/features/external-wallets/paying/by-hand/TransferByHand'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { reset } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { backButton } from '@/ui/layout/backButton'
import { PageLayout } from '@/ui/layout/PageLayout'
import { InfromationModal, type InfromationModalContent } from '@/ui/modals/InfromationModal'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { UNTIL_IT_ARRIVES, type DepositNote } from '../bank/DepositNotes'
import { isRecord } from '../topUpFlow'
import { useRatingAfterTopUp } from '../useRatingAfterTopUp'
import { useDirectTransfer } from './useDirectTransfer'
import { transferOfOrder } from './transferOfOrder'

const TITLE = 'Transfer to your wallet'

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

type Details = Omit<Parameters<typeof TransferByHand>[0], 'notes'>

/** What to send by hand: for an order, or to the wallet itself. */
export function MagicWalletTopUpManualTransfer() {
  const { isBridge, transactionInfoDetails: order } = useRouteParams<'MAGIC_WALLET_TOPUP_MANUAL_TRANSFER'>()
  const { sourceToken } = useMagicWalletStore.use.topUpState()
  // A link gives texts, and no order.
  if (isBridge === true) return isRecord(order) ? <OfOrder order={order} /> : <GoBack />
  return sourceToken ? <ToWallet /> : <GoBack />
}

function OfOrder({ order }: { order: TransactionGroup }) {
  const [explanation, explain] = useState<InfromationModalContent>()
  return (
    <>
      <Frame details={transferOfOrder(order, explain)} />
      {explanation && (
        <InfromationModal modalContent={explanation} handleDismissModal={() => explain(undefined)} />
      )}
    </>
  )
}

const ToWallet = () => <Frame details={useDirectTransfer()} />

function Frame({ details }: { details: Details }) {
  const { isBridge, isNotModalScreen } = useRouteParams<'MAGIC_WALLET_TOPUP_MANUAL_TRANSFER'>()
  const isPage = (isBridge === true) === (isNotModalScreen === true)
  const { bottom } = useSafeAreaInsets()
  const body = (
    <View style={styles.body}>
      <TransferByHand {...details} notes={NOTES} />
      <View style={{ height: bottom + calcDesignSize(38) }} />
    </View>
  )
  return isPage ? (
    <Page>{body}</Page>
  ) : (
    <PageLayout modalProps={{ headerTitle: TITLE }} scrollEnabled>
      {body}
    </PageLayout>
  )
}

/** Part of a top-up, which ends here. */
function Page({ children }: { children: React.ReactNode }) {
  const askForRating = useRatingAfterTopUp()
  return (
    <PageLayout
      headerTitle={TITLE}
      leftButtonProps={backButton}
      rightButtonProps={{
        text: 'I will transfer',
        rightIcon: buttonIcon('arrow-right'),
        onPress() {
          reset({ name: ROUTES.Main })
          askForRating()
        },
        testID: 'cex-transfer-confirm-button',
      }}
      scrollEnabled
    >
      {children}
    </PageLayout>
  )
}

const styles = StyleSheet.create({ body: { marginTop: space('spacing_20') } })
