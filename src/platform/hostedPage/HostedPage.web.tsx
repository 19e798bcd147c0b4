import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type CSSProperties } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HostedPageProps } from './contract'

type PageWindow = Window & { ReactNativeWebView?: { postMessage: (text: string) => void } }

/**
 * The result is empty if the page did not load or belongs to another site, because the browser then denies access to
 * it.
 */
const pageIn = (frame: HTMLIFrameElement | null) =>
  frame?.contentDocument && (frame.contentWindow as PageWindow)

function run(page: PageWindow, code: string) {
  const script = page.document.createElement('script')
  script.textContent = code
  page.document.documentElement.append(script)
  script.remove()
}

function statusOf(page: PageWindow) {
  const [load] = page.performance.getEntriesByType('navigation') as { responseStatus?: number }[]
  return load?.responseStatus ?? 200
}

/** In a browser, the app can run scripts only in pages of its own origin, such as those of the sandbox. */
export function HostedPage({ ref, title, uri, scriptAfterLoad, errorChild, ...events }: HostedPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [hasFailed, setHasFailed] = useState(false)

  useImperativeHandle(ref, () => ({
    inject(script) {
      const page = pageIn(frame.current)
      if (page) run(page, script)
    },
  }))

  const receive = useEffectEvent((text: string) => events.onMessage(text))
  const begin = useEffectEvent(() => events.onLoadStart?.())
  const finish = useEffectEvent(() => {
    const page = pageIn(frame.current)
    setHasFailed(!page)
    events.onLoadEnd?.()
    if (!page) {
      events.onError?.({
        code: -1,
        description: 'The page did not load, or is none that a browser can show here',
      })
      return
    }
    const code = statusOf(page)
    if (code >= 400) events.onHttpError?.({ code, description: 'The page came with an error' })
    page.ReactNativeWebView = { postMessage: receive }
    page.addEventListener('pagehide', begin)
    run(page, scriptAfterLoad)
  })

  useEffect(() => {
    const element = frame.current!
    begin()
    element.addEventListener('load', finish)
    return () => element.removeEventListener('load', finish)
  }, [])

  return (
    <View style={styles.page}>
      <iframe ref={frame} src={uri} title={title} style={hasFailed ? hiddenFrame : shownFrame} />
      {hasFailed && <View style={styles.error}>{errorChild}</View>}
    </View>
  )
}

const shownFrame: CSSProperties = { border: 0, width: '100%', height: '100%' }
const hiddenFrame: CSSProperties = { ...shownFrame, visibility: 'hidden' }

const styles = StyleSheet.create({
  page: { flex: 1 },
  error: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
