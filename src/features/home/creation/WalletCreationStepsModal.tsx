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

/** What the message sheet shows while the first wallet is created in the background. */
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
  // It only tells what is being done: disabled, but not faded.
  step: { width: 'auto', height: calcDesignSize(48), paddingHorizontal: calcDesignSize(12), opacity: 1 },
})
