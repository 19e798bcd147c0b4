import { StyleSheet } from 'react-native'
import { goBack } from '@/services/navigation/navigate'
import { navigationRef } from '@/services/navigation/navigationRef'
import { Button } from '@/ui/primitives/Button'
import { calcDesignSize } from '@/ui/tokens'
import { Notice } from './Notice'

/** Holds the place of a screen whose code did not arrive, as in a browser that has lost its connection. */
export const ScreenMissing = ({ onRetry }: { onRetry: () => void }) => (
  <Notice title="This page could not be loaded" text="Please check your connection">
    <Button type="primary" buttonText="Try again" onPress={onRetry} buttonCustomStyle={styles.retry} />
    {navigationRef.isReady() && navigationRef.canGoBack() && (
      <Button type="secondary" buttonText="Go back" onPress={goBack} />
    )}
  </Notice>
)

const styles = StyleSheet.create({
  retry: { marginTop: calcDesignSize(16) },
})
