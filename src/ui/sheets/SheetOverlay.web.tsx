import { useLayoutEffect, useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { trapFocus } from './trapFocus'

/**
 * Keeps a sheet from being scrolled while it slides in. If a field in it gets the focus then, a browser scrolls every
 * container around the field to show it, even one with `overflow: hidden`, and never scrolls back. With `overflow:
 * clip`, a container can't scroll.
 */
function preventScrolling(frame: HTMLElement) {
  for (const layer of frame.children as HTMLCollectionOf<HTMLElement>) {
    if (getComputedStyle(layer).overflowY === 'hidden') layer.style.overflow = 'clip'
  }
}

/**
 * The sheet is above everything else because of its position in the document. While it is open, the Tab key stays in
 * it.
 */
export function SheetOverlay({ children }: { children?: ReactNode }) {
  const frame = useRef<View>(null)
  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement
    preventScrolling(element)
    return trapFocus(element)
  }, [])
  return (
    <View ref={frame} style={{ display: 'contents' }}>
      {children}
    </View>
  )
}
