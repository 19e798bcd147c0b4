import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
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
        style={styles.content}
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

const styles = StyleSheet.create({
  container: { width: '100%', overflow: 'hidden' },
  content: { position: 'absolute', top: 0, width: '100%' },
})
