import { StyleSheet, View, type ViewStyle } from 'react-native'
import { dropStrayClicks } from './dropStrayClicks'
import { restoreScrollPositions } from './restoreScrollPositions'
import type { ScreenTransitionProps } from './ScreenTransition'

dropStrayClicks()
restoreScrollPositions()

const prefersReducedMotion = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches

const enter = (from: object, animationDuration: string) =>
  ({
    animationKeyframes: { from: { opacity: 0, ...from } },
    animationDuration,
    animationTimingFunction: 'cubic-bezier(0.2, 0.8, 0.2, 1)',
  }) as ViewStyle

const styles = StyleSheet.create({
  screen: { flex: 1 },
  fade: enter({}, '200ms'),
  push: enter({ transform: 'translateX(24px)' }, '200ms'),
  rise: enter({ transform: 'translateY(48px)' }, '260ms'),
})

const animations = { fromParams: styles.push, fade: styles.fade, modal: styles.rise, slideUp: styles.rise }

/** In browsers the stack has no animations. This adds a short one, which shows where the new screen comes from. */
export function ScreenTransition({ children, presentation, isFirst }: ScreenTransitionProps) {
  const animation = presentation ? animations[presentation] : styles.push
  return <View style={[styles.screen, !isFirst && !prefersReducedMotion && animation]}>{children}</View>
}
