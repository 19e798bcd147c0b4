import { useState, type ReactNode } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

interface CollapsableContainerProps {
  children?: ReactNode
  expanded?: boolean
}

/** Expands to the height of its content, and collapses to 0. The content keeps its own height during the animation. */
export function CollapsableContainer({ children, expanded = false }: CollapsableContainerProps) {
  const [contentHeight, setContentHeight] = useState(0)
  return (
    <Animated.View
      aria-hidden={!expanded}
      style={[styles.container, heightTransition, { height: expanded ? contentHeight : 0 }]}
      testID="collapsable-container"
    >
      <View
        style={[styles.content, hiddenWhenCollapsed(expanded)]}
        onLayout={({ nativeEvent }) =>
          nativeEvent.layout.height > 0 && setContentHeight(nativeEvent.layout.height)
        }
      >
        {children}
      </View>
    </Animated.View>
  )
}

const heightTransition = { transitionProperty: 'height', transitionDuration: 300 } as object

/**
 * In a browser, the Tab key reaches collapsed content unless it is hidden. It is hidden when the animation has ended.
 */
const hiddenWhenCollapsed = (expanded: boolean) =>
  Platform.OS === 'web' &&
  ({
    visibility: expanded ? 'visible' : 'hidden',
    transitionProperty: 'visibility',
    transitionDuration: '300ms',
  } as ViewStyle)

const styles = StyleSheet.create({
  container: { width: '100%', overflow: 'hidden' },
  content: { position: 'absolute', top: 0, width: '100%' },
})
