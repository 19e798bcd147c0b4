import type { ReactNode } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { formatLockTime } from '../pin/pinLock'
import { NumberPad } from './NumberPad'
import { PinDots } from './PinDots'
import { styles } from './PinEntry.styles'

interface PinEntryProps {
  pin: string
  enterPin: (value: string) => void
  deletePin: () => void
  isBiometricsEnabled: boolean
  onBiometricPrompt: () => void
  /** Seconds left of a lock. */
  countDown?: number
  isLoading?: boolean
  /** Under the pad. */
  children?: ReactNode
}

/** What the screens that ask for a known PIN have in common, below their titles. */
export const PinEntry = ({
  pin,
  enterPin,
  deletePin,
  isBiometricsEnabled,
  onBiometricPrompt,
  countDown = 0,
  isLoading = false,
  children,
}: PinEntryProps) => (
  <View style={styles.page}>
    <View>{countDown > 0 && <LockBanner seconds={countDown} />}</View>
    <View style={styles.dots}>
      {isLoading ? <ActivityIndicator color={colors['blue-50']} /> : <PinDots count={pin.length} />}
    </View>
    <View style={styles.bottom}>
      <NumberPad
        pinValue={pin}
        onChangeValue={enterPin}
        deletePin={deletePin}
        bioMetricEnabled={isBiometricsEnabled}
        onPressBioMetric={onBiometricPrompt}
      />
      <View style={styles.action}>{children}</View>
    </View>
  </View>
)

const LockBanner = ({ seconds }: { seconds: number }) => (
  <View role="alert" style={styles.banner}>
    <Icon name="lock" size={calcDesignSize(20)} color={colors['red-50']} />
    <Text size={15} weight="medium" color={colors['red-60']} testID="pin-lock">
      {`Too many attempts, wait ${formatLockTime(seconds)}`}
    </Text>
  </View>
)
