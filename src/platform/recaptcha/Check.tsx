import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { checkPage } from './checkPage'
import type { CheckProps } from './contract'

export const Check = ({ action, captchaDomain, siteKey, onToken }: CheckProps) => (
  <View style={styles.hidden} pointerEvents="none">
    <WebView
      incognito
      source={{ html: checkPage(siteKey, action), baseUrl: captchaDomain }}
      onMessage={({ nativeEvent }) => nativeEvent.data && onToken(nativeEvent.data)}
    />
  </View>
)

const styles = StyleSheet.create({
  // On some phones, a web view without a size does not run its page.
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0 },
})
