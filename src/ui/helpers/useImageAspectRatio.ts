import { useEffect, useState } from 'react'
import { Image } from 'react-native'

/** Width divided by height of a remote picture: 1 until the first one is measured. */
export function useImageAspectRatio(uri: string) {
  const [ratio, setRatio] = useState(1)

  useEffect(() => {
    if (!uri) return
    let wanted = true
    Image.getSize(
      uri,
      (width, height) => {
        if (wanted && width && height) setRatio(width / height)
      },
      () => {},
    )
    return () => {
      wanted = false
    }
  }, [uri])

  return ratio
}
