import { StyleSheet, View, useWindowDimensions } from 'react-native'
import type { DownloadProgress } from '@/platform/otaUpdates/contract'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ZorviMark } from './ZorviMark'

const percentOf = ({ receivedBytes, totalBytes }: DownloadProgress) =>
  receivedBytes && totalBytes ? Math.floor((receivedBytes * 100) / totalBytes) : 0

/**
 * The loading screen at the start of the app, with a progress bar while an update downloads. In browsers
 * `public/index.html` shows the same until the app's code has loaded.
 */
export function AppLoading({ updateProgress = false }: { updateProgress?: DownloadProgress | false }) {
  const { height } = useWindowDimensions()

  return (
    <View style={styles.page}>
      <ZorviMark />
      {updateProgress && (
        <View style={[styles.track, { bottom: height / 10 }]} testID="update-progress">
          <View style={[styles.bar, { width: `${percentOf(updateProgress)}%` }]} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['primary-black'],
  },
  track: {
    position: 'absolute',
    width: '80%',
    height: calcDesignSize(4),
    borderRadius: calcDesignSize(2),
    overflow: 'hidden',
    backgroundColor: colors['grey-60'],
  },
  bar: { height: '100%', backgroundColor: colors['grey-40'] },
})
