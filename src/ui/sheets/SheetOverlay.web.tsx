import { useLayoutEffect, useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { keepTabIn } from './keepTabIn'

/** Lies above everything by its place in the document, and keeps the Tab key to itself. */
export function SheetOverlay({ children }: { children?: ReactNode }) {
  const frame = useRef<View>(null)
  useLayoutEffect(() => keepTabIn(frame.current as unknown as HTMLElement), [])
  return (
    <View ref={frame} style={{ display: 'contents' }}>
      {children}
    </View>
  )
}
