import { useEffect, useState } from 'react'
import { pictureSize } from '@/platform/pictureSize'

/** Width divided by height of a remote picture. It is 1 until the first picture is measured. */
export function useImageAspectRatio(uri: string) {
  const [ratio, setRatio] = useState(1)

  useEffect(() => {
    if (!uri) return
    let isCurrent = true
    pictureSize(uri)
      .then(({ width, height }) => {
        if (isCurrent && width && height) setRatio(width / height)
      })
      .catch(() => {})
    return () => {
      isCurrent = false
    }
  }, [uri])

  return ratio
}
