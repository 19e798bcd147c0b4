import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { dimmedTabBarHeight, useHomeStore } from '@/features/customer/home/homeStore'
import { BluredBackdrop } from '@/ui/layout/BluredBackdrop'
import { useWindowSize } from '@/ui/useWindowSize'

interface PageBackdropProps {
  scrollY?: SharedValue<number>
  pageHeight?: number
  isActive: boolean
}

/**
 * Dims a home behind the notification cards, between the header and the tab bar, which have their own backdrops. It is
 * part of the scrolled page, because the cards above it are. It therefore moves with the scroll position to stay in
 * place.
 */
export function PageBackdrop({ scrollY, pageHeight, isActive }: PageBackdropProps) {
  const layout = useHomeStore.use.mainComponentsLayout()
  const { height: windowHeight } = useWindowSize()
  const top = layout.header.height
  const height = Math.max(0, (pageHeight ?? windowHeight) - top - dimmedTabBarHeight(layout))
  const fixedPosition = useAnimatedStyle(
    () => ({ transform: [{ translateY: scrollY?.get() ?? 0 }] }),
    [scrollY],
  )

  return (
    <Animated.View
      style={[styles.place, { top, height, pointerEvents: isActive ? 'auto' : 'none' }, fixedPosition]}
    >
      <BluredBackdrop customStyle={styles.backdrop} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
  backdrop: { position: 'absolute', width: '100%', height: '100%', backgroundColor: 'rgba(0,0,0,0.05)' },
})
