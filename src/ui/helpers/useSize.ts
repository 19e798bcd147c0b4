import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/**
 * The size of a view that gets `onLayout`, once it is known. A browser tells a page that is covered that it has none:
 * it keeps what it had, and is not drawn anew while another page opens.
 */
export function useSize() {
  const [size, setSize] = useState<{ width: number; height: number }>()
  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout
    if (width > 0 && (width !== size?.width || height !== size.height)) setSize({ width, height })
  }
  return { size, onLayout }
}
