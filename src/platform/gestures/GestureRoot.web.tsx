import { useEffect } from 'react'
import { View, type ViewProps } from 'react-native'

/** A browser would carry a picture away in place of the row or the page that is dragged by it. */
function keepPicture(event: DragEvent) {
  if (event.target instanceof HTMLImageElement) event.preventDefault()
}

/** Browsers tell of gestures by themselves, so that the library for them can wait until a page has some. */
export function GestureRoot(props: ViewProps) {
  useEffect(() => {
    addEventListener('dragstart', keepPicture)
    return () => removeEventListener('dragstart', keepPicture)
  }, [])
  return <View {...props} />
}
