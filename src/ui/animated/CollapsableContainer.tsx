import { useState, type ReactNode } from 'react'
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

interface CollapsableContainerProps {
  children?: ReactNode
  expanded?: boolean
}

/** Opens to its content's own height and closes to nothing. The content is never squeezed meanwhile. */
export function CollapsableContainer({ children, expanded = false }: CollapsableContainerProps) {
  const [contentHeight, setContentHeight] = useState(0)
  return (
    <Animated.View
      aria-hidden={!expanded}
      style={[styles.container, movement, { height: expanded ? contentHeight : 0 }]}
      testID="collapsable-container"
    >
      <View
        style={[styles.content, reach(expanded)]}
        onLayout={({ nativeEvent }) =>
          nativeEvent.layout.height > 0 && setContentHeight(nativeEvent.layout.height)
        }
      >
        {children}
      </View>
    </Animated.View>
  )
}

const movement = { transitionProperty: 'height', transitionDuration: 300 } as object

/** A browser leads the Tab key to what is folded away unless it is hidden, which it is once it has closed. */
const reach = (expanded: boolean) =>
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
