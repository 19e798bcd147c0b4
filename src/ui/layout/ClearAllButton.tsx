import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'
import { injectedHooks } from './injectedHooks'

const timingConfig = { duration: 500, easing: Easing.inOut(Easing.exp) }

/** Dismisses all notification cards that can be dismissed. Shown while the cards are expanded. */
export function ClearAllButton({ headerHeight }: { headerHeight: number }) {
  const { isExpanded, collapse, dismissAll } = injectedHooks.useNotificationDropdown()
  const clearButtonProgress = useSharedValue(0)

  useEffect(() => {
    clearButtonProgress.set(withTiming(isExpanded ? 1 : 0, timingConfig))
  }, [isExpanded, clearButtonProgress])

  const entrance = useAnimatedStyle(() => {
    const progress = clearButtonProgress.get()
    return {
      // Beyond the right edge, it would let a browser scroll the page sideways.
      display: progress > 0 ? 'flex' : 'none',
      opacity: Math.max(0, 2 * progress - 1),
      pointerEvents: progress > 0.5 ? 'auto' : 'none',
      transform: [{ translateX: 20 * (1 - progress) }],
    }
  }, [clearButtonProgress])

  return (
    <Animated.View style={[styles.place, { top: headerHeight - 24 }, entrance]} aria-hidden={!isExpanded}>
      <Touchable
        tabIndex={isExpanded ? 0 : -1}
        onPress={() => {
          dismissAll()
          collapse()
        }}
        style={styles.button}
      >
        <Text size={15} color={colors['grey-60']}>
          Clear all
        </Text>
      </Touchable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: {
    boxShadow: [
      {
        offsetX: calcDesignSize(5),
        offsetY: calcDesignSize(3),
        blurRadius: calcDesignSize(12),
        color: 'rgba(0, 0, 0, 0.2)',
      },
    ],
    borderRadius: calcDesignSize(12),
    position: 'absolute',
    right: calcDesignSize(16),
    zIndex: 2,
  },
  button: {
    backgroundColor: colors['grey-20'],
    borderColor: colors['grey-40'],
    borderRadius: calcDesignSize(12),
    borderWidth: calcDesignSize(0.5),
    paddingHorizontal: calcDesignSize(10),
    paddingVertical: calcDesignSize(2),
  },
})
