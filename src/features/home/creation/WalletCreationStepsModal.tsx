import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { LoadingSpinner } from '@/ui/animated/LoadingSpinner'
import { ProgressTrack } from '@/ui/animated/ProgressTrack'
import { Button } from '@/ui/primitives/Button'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'

interface WalletCreationStepsModalProps {
  /** In per cent. */
  progress: SharedValue<number>
  loadingText: string
}

/** The content of the message sheet while the first wallet is created. */
export const WalletCreationStepsModal = ({ progress, loadingText }: WalletCreationStepsModalProps) => (
  <View style={styles.content}>
    <View style={styles.track}>
      <ProgressTrack progress={progress} />
    </View>
    <Text size={20} weight="semi-bold" textAlign="center">
      Creating your Zorvi Wallet
    </Text>
    <Text size={20} textAlign="center" style={styles.subtitle}>
      {'This should take only a few\nseconds'}
    </Text>
    <Button
      type="secondary"
      disabled
      leftIcon={<LoadingSpinner />}
      buttonText={loadingText}
      buttonTextSize={17}
      buttonTextColor={colors['grey-60']}
      buttonCustomStyle={styles.step}
    />
  </View>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: calcDesignSize(16) },
  track: { marginTop: calcDesignSize(16), marginBottom: calcDesignSize(24) },
  subtitle: { marginTop: calcDesignSize(8), marginBottom: calcDesignSize(28) },
  // The button only shows the current step. It is disabled, but must not look faded.
  step: { width: 'auto', height: calcDesignSize(48), paddingHorizontal: calcDesignSize(12), opacity: 1 },
})
