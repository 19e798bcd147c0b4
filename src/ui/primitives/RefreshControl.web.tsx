import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface RefreshControlProps {
  refreshing: boolean
  onRefresh?: () => void
  progressViewOffset?: number
  /** The list sets both: its own style, and the content that scrolls. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** The finger must move twice as far as the button that it pulls down. */
const RESISTANCE = 2
const REFRESH_DISTANCE = 50
const MAX_DISTANCE = 80

const clientYOf = (event: TouchEvent | MouseEvent) =>
  'touches' in event ? (event.touches[0]?.clientY ?? 0) : event.clientY

/**
 * React Native's control does nothing in a browser. This one works with a finger or a mouse, and as a button for the
 * keyboard.
 */
export function RefreshControl(props: RefreshControlProps) {
  const { refreshing, onRefresh, progressViewOffset = 0, style, children } = props
  const frame = useRef<View>(null)
  const [pulled, setPulled] = useState(0)
  const [isFocused, setIsFocused] = useState(false)
  const refresh = useEffectEvent(() => !refreshing && onRefresh?.())

  useEffect(() => {
    const area = frame.current as unknown as HTMLElement
    const scroller = area.lastElementChild as HTMLElement
    // Otherwise, the browser would reload the whole page.
    scroller.style.overscrollBehaviorY = 'contain'
    let start: number | undefined
    let distance = 0
    const pullTo = (next: number) => {
      distance = next
      area.style.userSelect = next > 0 ? 'none' : ''
      setPulled(next)
    }
    const begin = (event: TouchEvent | MouseEvent) => {
      start = scroller.scrollTop > 0 ? undefined : clientYOf(event)
    }
    const move = (event: TouchEvent | MouseEvent) => {
      if (start === undefined) return
      const fingerDistance = scroller.scrollTop > 0 ? 0 : clientYOf(event) - start
      pullTo(Math.min(Math.max(fingerDistance / RESISTANCE, 0), MAX_DISTANCE))
    }
    const end = () => {
      if (start !== undefined && distance >= REFRESH_DISTANCE) refresh()
      start = undefined
      pullTo(0)
    }

    const listening = new AbortController()
    const options = { signal: listening.signal, passive: true }
    for (const name of ['touchstart', 'mousedown'] as const) area.addEventListener(name, begin, options)
    for (const name of ['touchmove', 'mousemove'] as const) window.addEventListener(name, move, options)
    for (const name of ['touchend', 'touchcancel', 'mouseup'] as const)
      window.addEventListener(name, end, options)
    return () => listening.abort()
  }, [])

  const isShown = refreshing || isFocused || pulled > 0
  return (
    <View ref={frame} style={style}>
      <Touchable
        aria-label="Refresh"
        aria-busy={refreshing}
        onPress={onRefresh}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[
          styles.disc,
          { top: progressViewOffset, opacity: isShown ? 1 : 0 },
          { transform: [{ translateY: pulled }, { rotate: `${-pulled * 4}deg` }] },
        ]}
      >
        {refreshing ? (
          <ActivityIndicator size="small" color={colors['primary-black']} />
        ) : (
          <Icon name="rotate-ccw" size={calcDesignSize(18)} />
        )}
      </Touchable>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    width: calcDesignSize(36),
    height: calcDesignSize(36),
    borderRadius: calcDesignSize(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['primary-white'],
    borderWidth: 1,
    borderColor: colors['grey-20'],
    pointerEvents: 'none',
  },
})
