import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '@/ui/tokens'
import { useHasElapsed } from '../useHasElapsed'

/** In milliseconds. Most screens load faster. A spinner that only flashes would make them feel slow. */
const SPINNER_DELAY = 300

/** Shown while the code of a screen loads. */
export function ScreenLoading() {
  const isSlow = useHasElapsed(SPINNER_DELAY)
  return <View style={styles.page}>{isSlow && <ActivityIndicator color={colors['grey-50']} />}</View>
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['primary-grey'],
  },
})
