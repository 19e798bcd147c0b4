import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { fillStyle, PAGE_TIME } from './fillStyle'
import type { RunningFillProps } from './RunningFill'

/** The same easing as on phones: slow at both ends. */
const easing = 'cubic-bezier(0.455, 0.03, 0.515, 0.955)'

/** The browser runs the animation by itself. A timer ends the page, also where the browser can't animate elements. */
export function RunningFill({ width, onEnd }: RunningFillProps) {
  const fill = useRef<View>(null)

  useEffect(() => {
    const timer = setTimeout(onEnd, PAGE_TIME)
    const element = fill.current as unknown as Partial<HTMLElement>
    const growing = element.animate?.([{ width: '0px' }, { width: `${width}px` }], {
      duration: PAGE_TIME,
      easing,
      fill: 'forwards',
    })
    return () => {
      clearTimeout(timer)
      growing?.cancel()
    }
  }, [width, onEnd])

  return <View ref={fill} style={fillStyle} />
}
