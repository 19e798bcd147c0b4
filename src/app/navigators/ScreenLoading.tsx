import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { colors } from '@/ui/tokens'
import { useHasElapsed } from '../useHasElapsed'

/** Most screens are there at once: a spinner that flashes would only make them feel slow. */
const QUIET_FOR = 300

/** Holds the place of a screen whose code is on its way. */
export function ScreenLoading() {
  const isSlow = useHasElapsed(QUIET_FOR)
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
