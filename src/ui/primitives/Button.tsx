import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { Pressable } from '@/platform/pressable'
import { colors, type TextWeight } from '../tokens'
import { buttonBoxes, buttonLooks, styles, type ButtonSize, type ButtonType } from './Button.styles'
import { Icon } from './Icon'
import { Text } from './Text'

export type { ButtonSize, ButtonType }

export interface ButtonProps {
  type?: ButtonType
  size?: ButtonSize
  /** Fills the free space of its row. */
  fullWidth?: boolean
  onPress?: () => void
  buttonText?: string
  buttonTextColor?: string
  buttonTextType?: TextWeight
  /** In design points. */
  buttonTextSize?: number
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  buttonCustomStyle?: StyleProp<ViewStyle>
  disabled?: boolean
  /** Disabled, but not faded. It lasts for so short a time that the button would only flicker. */
  isOnHold?: boolean
  loading?: boolean
  isSuccess?: boolean
  testID?: string
  /** Text for screen readers if the button has no text. */
  'aria-label'?: string
}

export function Button({
  type,
  size = 'large',
  fullWidth = false,
  onPress,
  buttonText,
  buttonTextColor,
  buttonTextType = 'regular',
  buttonTextSize,
  leftIcon,
  rightIcon,
  buttonCustomStyle,
  disabled = false,
  isOnHold = false,
  loading = false,
  isSuccess = false,
  testID,
  'aria-label': label = buttonText,
}: ButtonProps) {
  const look = type && buttonLooks[type]
  const contentColor = look?.content ?? colors['primary-white']
  const labelColor = buttonTextColor ?? (disabled ? colors['primary-white'] : look?.content)
  const customBackground = StyleSheet.flatten(buttonCustomStyle)?.backgroundColor
  const pressedColor = customBackground ? `${String(customBackground)}B3` : look?.pressed

  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled || isOnHold}
      aria-busy={loading}
      testID={testID ?? `button-${buttonText ?? ''}`}
      hitSlop={10}
      disabled={disabled || isOnHold || loading}
      onPress={onPress}
      style={({ pressed }) => [
        styles.container,
        look?.box,
        buttonBoxes[size],
        fullWidth && styles.fullWidth,
        disabled && styles.disabled,
        buttonCustomStyle,
        pressed && { backgroundColor: pressedColor },
      ]}
    >
      {loading ? (
        <ActivityIndicator color={contentColor} />
      ) : isSuccess ? (
        <Icon name="check" color={contentColor} />
      ) : (
        <>
          {leftIcon}
          {!!buttonText && (
            <Text
              weight={buttonTextType}
              size={buttonTextSize}
              color={labelColor}
              textAlign="center"
              numberOfLines={2}
              style={styles.label}
            >
              {buttonText}
            </Text>
          )}
          {rightIcon}
        </>
      )}
    </Pressable>
  )
}
