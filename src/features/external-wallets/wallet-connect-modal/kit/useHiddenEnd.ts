import { useLayoutEffect, useRef, useState } from 'react'
import type { View } from 'react-native'
import { calcDesignSize } from '@/ui/tokens'
import { useWindowSize } from '@/ui/useWindowSize'

/** The search and the buttons under which a page scrolls. */
const PAGE_FOOTER = calcDesignSize(165)

/** How much of the lower end of a view nobody sees, as the page is scrolled when `isLooking` turns true. */
export function useHiddenEnd(isLooking: boolean) {
  const view = useRef<View>(null)
  const [hiddenEnd, setHiddenEnd] = useState(0)
  const { top, height } = useWindowSize()

  useLayoutEffect(() => {
    if (!isLooking) return
    view.current?.measureInWindow((_x, y, _width, viewHeight) =>
      setHiddenEnd(Math.max(0, y + viewHeight - (top + height - PAGE_FOOTER))),
    )
  }, [isLooking, top, height])
  return { view, hiddenEnd }
}
