import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { isPairingAvailable } from '@/platform/walletConnect'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { ClientCtrl, WcConnectionCtrl } from '../controllers/connectionCtrls'
import { ModalCtrl } from '../controllers/ModalCtrl'
import { OptionsCtrl } from '../controllers/OptionsCtrl'
import { ExplorerCtrl } from '../explorer/ExplorerCtrl'
import { SvgRetry } from '../kit/icons'
import { Text } from '../kit/Text'
import { useTheme } from '../kit/theme'
import { Touchable } from '../kit/Touchable'
import { useIsPaymentPending, pendingPaymentMessage } from '../pendingPayment'

const MESSAGES = {
  unavailable: 'Wallet apps cannot be paired here',
  failed: 'Network error',
}

type PendingReason = keyof typeof MESSAGES | 'paying' | 'loading'

/** Why the modal can't list any wallets yet. Undefined once it can. */
export function usePendingReason(): PendingReason | undefined {
  const { isDataLoaded } = OptionsCtrl.useSnapshot()
  const { hasFailed } = ExplorerCtrl.useSnapshot()
  const { isBroken } = ClientCtrl.useSnapshot()
  const { pairingUri } = WcConnectionCtrl.useSnapshot()
  const isPaymentPending = useIsPaymentPending()
  if (!isPairingAvailable) return 'unavailable'
  if (isBroken || (hasFailed && !isDataLoaded)) return 'failed'
  if (isPaymentPending) return 'paying'
  return isDataLoaded && pairingUri ? undefined : 'loading'
}

interface WalletsPendingProps {
  reason: PendingReason
  height: number
}

/** Shown in place of the wallets until the modal can list them. */
export function WalletsPending({ reason, height }: WalletsPendingProps) {
  const theme = useTheme()
  if (reason === 'loading') {
    return <ActivityIndicator color={theme.black} style={{ height }} aria-label="Loading" />
  }
  return (
    <View style={[styles.message, { minHeight: height }]}>
      <Text size={16} textAlign="center" color={theme.foreground2}>
        {reason === 'paying' ? pendingPaymentMessage() : MESSAGES[reason]}
      </Text>
      {reason === 'failed' && <RetryButton onPress={() => void ModalCtrl.open()} />}
    </View>
  )
}

export function RetryButton({ onPress }: { onPress: () => void }) {
  const { accent } = useTheme()
  return (
    <Touchable style={[styles.retry, { backgroundColor: accent }]} aria-label="Retry" onPress={onPress}>
      <Text size={15} weight="semi-bold" color={colors['primary-white']}>
        Retry
      </Text>
      <SvgRetry />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  message: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space('spacing_16'),
    padding: space('spacing_16'),
  },
  retry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_6'),
    height: calcDesignSize(32),
    paddingHorizontal: space('spacing_14'),
    borderRadius: calcDesignSize(16),
  },
})
