import { useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import type { HostedPageProps } from './contract'

/** Shows a web page of another company, and can run scripts in it. It fills its parent. */
export function HostedPage({ ref, title, uri, scriptAfterLoad, errorChild, ...events }: HostedPageProps) {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({ inject: script => view.current?.injectJavaScript(script) }), [])

  return (
    <WebView
      ref={view}
      aria-label={title}
      source={{ uri }}
      // Keeps no cookies, so that the next customer who signs in does not get them.
      incognito
      javaScriptEnabled
      textZoom={100}
      injectedJavaScript={scriptAfterLoad}
      onMessage={({ nativeEvent }) => events.onMessage(nativeEvent.data)}
      onLoadStart={events.onLoadStart}
      onLoadProgress={({ nativeEvent }) => events.onLoadProgress?.(nativeEvent.progress)}
      onLoadEnd={events.onLoadEnd}
      // The events also contain the page's address, which is a secret. So only these fields are passed on.
      onHttpError={({ nativeEvent: { statusCode, description } }) =>
        events.onHttpError?.({ code: statusCode, description })
      }
      onError={({ nativeEvent: { code, description } }) => events.onError?.({ code, description })}
      renderError={() => <View style={styles.error}>{errorChild}</View>}
      style={styles.page}
    />
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
  error: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
