import type { PropsWithChildren } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'

/** Lets the body of a tab fade in. */
export const FadeScreen = ({ children }: PropsWithChildren) => (
  <Animated.View entering={FadeIn} style={styles.page}>
    {children}
  </Animated.View>
)

const styles = StyleSheet.create({ page: { flex: 1 } })
