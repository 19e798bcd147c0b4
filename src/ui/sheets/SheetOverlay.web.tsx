import { useLayoutEffect, useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { trapFocus } from './trapFocus'

/**
 * A field may get the focus while its sheet still moves in. To show it, a browser scrolls even what only hides the
 * rest of the sheet, and leaves it so.
 */
function holdStill(frame: HTMLElement) {
  for (const layer of frame.children as HTMLCollectionOf<HTMLElement>) {
    if (getComputedStyle(layer).overflowY === 'hidden') layer.style.overflow = 'clip'
  }
}

/** Lies above everything by its place in the document, and keeps the Tab key to itself. */
export function SheetOverlay({ children }: { children?: ReactNode }) {
  const frame = useRef<View>(null)
  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement
    holdStill(element)
    return trapFocus(element)
  }, [])
  return (
    <View ref={frame} style={{ display: 'contents' }}>
      {children}
    </View>
  )
}
