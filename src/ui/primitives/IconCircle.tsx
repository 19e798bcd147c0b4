import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { calcDesignSize, colors, type ColorKey } from '../tokens'

interface IconCircleProps {
  background?: ColorKey
  children: ReactNode
}

/** An icon on a round background. */
export const IconCircle = ({ background = 'blue-5', children }: IconCircleProps) => (
  <View style={[styles.circle, { backgroundColor: colors[background] }]}>{children}</View>
)

const styles = StyleSheet.create({
  circle: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    borderRadius: calcDesignSize(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
