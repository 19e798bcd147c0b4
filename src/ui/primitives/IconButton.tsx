import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { calcDesignSize, colors } from '../tokens'
import { IconCircle } from './IconCircle'
import { Text } from './Text'
import { Touchable } from './Touchable'

export interface IconButtonProps {
  title: string
  icon: ReactNode
  onPress: () => unknown
  isLoading?: boolean
  disabled?: boolean
  testID?: string
}

/** A round button with its caption below. */
export const IconButton = ({
  title,
  icon,
  onPress,
  isLoading = false,
  disabled = false,
  testID,
}: IconButtonProps) => (
  <Touchable
    style={[styles.button, disabled && styles.disabled]}
    onPress={() => void onPress()}
    disabled={isLoading || disabled}
    aria-busy={isLoading}
    aria-label={title}
    testID={testID}
  >
    <IconCircle>{isLoading ? <ActivityIndicator size="small" color={colors['blue-50']} /> : icon}</IconCircle>
    <Text size={13} color={colors['blue-50']} numberOfLines={1}>
      {title}
    </Text>
  </Touchable>
)

const styles = StyleSheet.create({
  button: { width: calcDesignSize(80), alignItems: 'center', gap: calcDesignSize(8) },
  disabled: { opacity: 0.5 },
})
