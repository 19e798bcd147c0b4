import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors, space } from '../tokens'

interface BadgeProps {
  text?: string
  /** In design points. */
  textSize?: number
  color?: string
  backgroundColor?: string
  type?: 'small' | 'large'
  leftChild?: ReactNode
  rightChild?: ReactNode
  /** Shown in place of the text. */
  children?: ReactNode
  customStyle?: StyleProp<ViewStyle>
}

/** A pill for a status, a chain or a rate. */
export function Badge({
  text,
  textSize = 11,
  color,
  backgroundColor = colors['blue-5'],
  type,
  leftChild,
  rightChild,
  children,
  customStyle,
}: BadgeProps) {
  return (
    <View
      testID="badge"
      style={[styles.pill, { backgroundColor }, type === 'large' && styles.large, customStyle]}
    >
      {leftChild}
      {children ??
        (!!text && (
          <Text size={textSize} color={color}>
            {text}
          </Text>
        ))}
      {rightChild}
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcDesignSize(20),
    paddingVertical: space('spacing_2'),
    paddingHorizontal: space('spacing_6'),
  },
  large: { paddingHorizontal: space('spacing_10') },
})
