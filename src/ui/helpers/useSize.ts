import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/**
 * The size of the view that gets `onLayout`, or undefined before the first layout. A browser reports the size 0 for a
 * covered page. The hook ignores that, so that the covered page does not render while another page opens.
 */
export function useSize() {
  const [size, setSize] = useState<{ width: number; height: number }>()
  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout
    if (width > 0 && (width !== size?.width || height !== size.height)) setSize({ width, height })
  }
  return { size, onLayout }
}
