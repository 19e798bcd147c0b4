import { useLayoutEffect, useRef, useState } from 'react'
import type { View } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'
import { useWindowSize } from '@/ui/useWindowSize'

/** The height of the search field and the buttons, which cover the lower end of a page. */
const PAGE_FOOTER = calcDesignSize(165)

/** Measures how much of a view's lower end is hidden, at the moment when `isMeasuring` becomes true. */
export function useHiddenEnd(isMeasuring: boolean) {
  const view = useRef<View>(null)
  const [hiddenEnd, setHiddenEnd] = useState(0)
  const { top, height } = useWindowSize()

  useLayoutEffect(() => {
    if (!isMeasuring) return
    view.current?.measureInWindow((_x, y, _width, viewHeight) =>
      setHiddenEnd(Math.max(0, y + viewHeight - (top + height - PAGE_FOOTER))),
    )
  }, [isMeasuring, top, height])
  return { view, hiddenEnd }
}
