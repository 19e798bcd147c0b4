import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { dimmedTabBarHeight, useHomeStore } from '@/features/customer/home/homeStore'
import { BluredBackdrop } from '@/ui/layout/BluredBackdrop'

interface PageBackdropProps {
  scrollY: SharedValue<number>
  pageHeight: number
  isActive: boolean
}

/**
 * Dims a home under its cards, from the header to the tab bar, which have backdrops of their own. It lies in the page,
 * as the cards above it do, and moves against the scrolling to stay where it is.
 */
export function PageBackdrop({ scrollY, pageHeight, isActive }: PageBackdropProps) {
  const layout = useHomeStore.use.mainComponentsLayout()
  const top = layout.header.height
  const height = Math.max(0, pageHeight - top - dimmedTabBarHeight(layout))
  const still = useAnimatedStyle(() => ({ transform: [{ translateY: scrollY.get() }] }), [scrollY])

  return (
    <Animated.View style={[styles.place, { top, height, pointerEvents: isActive ? 'auto' : 'none' }, still]}>
      <BluredBackdrop customStyle={styles.ground} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
  ground: { position: 'absolute', width: '100%', height: '100%', backgroundColor: 'rgba(0,0,0,0.05)' },
})
