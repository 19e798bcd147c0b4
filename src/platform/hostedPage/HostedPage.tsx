import { useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import type { HostedPageProps } from './contract'

/** A page of another company, in which the app runs scripts. It fills its parent. */
export function HostedPage({ ref, title, uri, scriptAfterLoad, errorChild, ...events }: HostedPageProps) {
  const view = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({ inject: script => view.current?.injectJavaScript(script) }), [])

  return (
    <WebView
      ref={view}
      aria-label={title}
      source={{ uri }}
      // Leaves no cookies for whoever signs in next.
      incognito
      javaScriptEnabled
      textZoom={100}
      injectedJavaScript={scriptAfterLoad}
      onMessage={({ nativeEvent }) => events.onMessage(nativeEvent.data)}
      onLoadStart={events.onLoadStart}
      onLoadProgress={({ nativeEvent }) => events.onLoadProgress?.(nativeEvent.progress)}
      onLoadEnd={events.onLoadEnd}
      // Both records also hold the address, which is a secret.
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
