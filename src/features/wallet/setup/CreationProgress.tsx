import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { LoadingSpinner } from '@/ui/animated/LoadingSpinner'
import { ProgressTrack } from '@/ui/animated/ProgressTrack'
import { Button } from '@/ui/primitives/Button'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface CreationProgressProps {
  progress: SharedValue<number>
  /** Name of the current step. */
  loadingText: string | null
  text: string
}

/** Content of the message sheet while a wallet is being created. */
export const CreationProgress = ({ progress, loadingText, text }: CreationProgressProps) => (
  <View style={styles.content}>
    <ProgressTrack progress={progress} />
    <Text size={20} weight="semi-bold" textAlign="center">
      Creating your Zorvi Wallet
    </Text>
    <Text size={17} color={colors['grey-60']} textAlign="center">
      {text}
    </Text>
    <Button
      type="secondary"
      disabled
      leftIcon={<LoadingSpinner />}
      buttonText={loadingText ?? ''}
      buttonTextColor={colors['grey-60']}
      buttonCustomStyle={styles.step}
    />
  </View>
)

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: space('spacing_16') },
  // This button only shows the current step, so it is disabled, but not faded.
  step: { width: calcDesignSize(286), opacity: 1 },
})
