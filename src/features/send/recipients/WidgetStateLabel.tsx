import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space, type ColorKey } from '@/ui/tokens'

type State = 'default' | 'success' | 'error' | 'warning' | 'processing'

export const WidgetStateLabelBackgroundColorMap: Record<State, ColorKey> = {
  default: 'grey-20',
  success: 'green-10',
  error: 'red-10',
  warning: 'yellow-10',
  processing: 'blue-5',
}

export const WidgetStateLabelTextColorMap: Record<State, ColorKey> = {
  default: 'grey-60',
  success: 'green-60',
  error: 'red-50',
  warning: 'yellow-60',
  processing: 'blue-50',
}

interface WidgetStateLabelProps {
  state: State
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  label?: string
}

/** A pill whose colours show a state. */
export const WidgetStateLabel = ({ state, leftIcon, rightIcon, label = '' }: WidgetStateLabelProps) => (
  <View style={[styles.pill, { backgroundColor: colors[WidgetStateLabelBackgroundColorMap[state]] }]}>
    {leftIcon}
    <Text size={15} color={colors[WidgetStateLabelTextColorMap[state]]}>
      {label}
    </Text>
    {rightIcon}
  </View>
)

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_4'),
    paddingVertical: space('spacing_4'),
    paddingHorizontal: space('spacing_8'),
    borderRadius: calcDesignSize(20),
  },
})
