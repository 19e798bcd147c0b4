import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { goBack } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { Button } from '@/ui/primitives/Button'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'

/** Shown instead of a screen whose code could not be loaded, for example in a browser without a connection. */
export const ScreenLoadError = ({ onRetry }: { onRetry: () => void }) => (
  <SafeAreaView style={styles.page}>
    <Text size={20} weight="semi-bold" textAlign="center">
      This page could not be loaded
    </Text>
    <Text size={15} color={colors['grey-60']} textAlign="center">
      Please check your connection
    </Text>
    <Button type="primary" buttonText="Try again" onPress={onRetry} buttonCustomStyle={styles.retry} />
    {navigationRef.isReady() && navigationRef.canGoBack() && (
      <Button type="secondary" buttonText="Go back" onPress={goBack} />
    )}
  </SafeAreaView>
)

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcDesignSize(8),
    padding: calcDesignSize(32),
    backgroundColor: colors['primary-grey'],
  },
  retry: { marginTop: calcDesignSize(16) },
})
