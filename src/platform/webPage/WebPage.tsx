import { WebView } from 'react-native-webview'
import type { WebPageProps } from './contract'

/** A page that the app has written itself. It does not scroll. */
export const WebPage = ({ title, html, width, height, onLoadEnd }: WebPageProps) => (
  <WebView
    aria-label={title}
    source={{ html }}
    scrollEnabled={false}
    // Nothing that a page lays down outlives it.
    incognito
    onLoadEnd={onLoadEnd}
    style={{ width, height, flex: 0, backgroundColor: 'transparent' }}
  />
)
