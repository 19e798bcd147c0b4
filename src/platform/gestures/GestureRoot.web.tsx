import { useEffect } from 'react'
import { View, type ViewProps } from 'react-native'

/** When the user drags a row or a page by an image in it, the browser would drag only the image. This prevents it. */
function preventImageDrag(event: DragEvent) {
  if (event.target instanceof HTMLImageElement) event.preventDefault()
}

/**
 * Gestures work in a browser without the library's root component. So the library is loaded only when a page needs it.
 */
export function GestureRoot(props: ViewProps) {
  useEffect(() => {
    addEventListener('dragstart', preventImageDrag)
    return () => removeEventListener('dragstart', preventImageDrag)
  }, [])
  return <View {...props} />
}
