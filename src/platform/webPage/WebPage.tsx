import { WebView } from 'react-native-webview'
import type { WebPageProps } from './contract'

/** Shows an HTML page that the app has generated. The page does not scroll. */
export const WebPage = ({ title, html, width, height, onLoadEnd }: WebPageProps) => (
  <WebView
    aria-label={title}
    source={{ html }}
    scrollEnabled={false}
    // Deletes all data that the page stores when it is closed.
    incognito
    onLoadEnd={onLoadEnd}
    style={{ width, height, flex: 0, backgroundColor: 'transparent' }}
  />
)
