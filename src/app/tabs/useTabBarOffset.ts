import { useEffect, useRef } from 'react'
import type { LayoutChangeEvent } from 'react-native'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHomeStore } from '@/features/customer/home/homeStore'

const SLIDE_DURATION = 300

/** Measures the tab bar, and slides it out of the screen while `hideTabBar` of the home store is true. */
export function useTabBarOffset() {
  const hideTabBar = useHomeStore.use.hideTabBar()
  const { bottom } = useSafeAreaInsets()
  const ownHeight = useRef(0)
  const offset = useSharedValue(0)

  useEffect(() => {
    offset.set(withTiming(hideTabBar ? ownHeight.current + bottom : 0, { duration: SLIDE_DURATION }))
  }, [hideTabBar, bottom, offset])

  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const { height, width } = nativeEvent.layout
    useHomeStore.getState().setMainComponentsLayout('tabBar', { height, width })
    if (ownHeight.current === height) return
    ownHeight.current = height
    if (hideTabBar) offset.set(height + bottom)
  }

  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }), [offset])
  return { onLayout, style }
}
