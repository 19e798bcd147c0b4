import type { ReactNode } from 'react'
import { useFormContext, type UseControllerProps } from 'react-hook-form'
import {
  Pressable,
  View,
  type StyleProp,
  type TextInputProps as PlatformTextInputProps,
  type ViewStyle,
} from 'react-native'
import { keyboard } from '@/platform/keyboard'
import { ControlledInput } from './ControlledInput'
import { styles } from './TextInput.styles'

export interface TextInputProps extends Omit<PlatformTextInputProps, 'style' | 'secureTextEntry'> {
  /** The form field it is bound to. */
  name: string
  /** Small, above the box. A blank keeps the row, and with it the place of the error message. */
  label?: string
  boldLabel?: string
  rules?: UseControllerProps['rules']
  disabled?: boolean
  secureTextInput?: boolean
  /** Given, typing calls it and leaves the form field alone. */
  onChangeText?: (text: string) => void
  leftChild?: ReactNode
  rightChild?: ReactNode
  /** Room above the labels. */
  safeSpace?: boolean
  customStyle?: StyleProp<ViewStyle>
  textInputContainerCustomStyle?: StyleProp<ViewStyle>
  /** Makes it a read-only box that opens something when pressed. */
  hasDropdown?: boolean
  onDropDownPress?: () => void
  dropDownContainerStyle?: StyleProp<ViewStyle>
}

/** The text field of the app's forms. Outside a provided form it draws nothing. */
export function TextInput(props: TextInputProps) {
  const form = useFormContext()
  if (!form || !props.name) return null
  return props.hasDropdown ? <Dropdown {...props} /> : <ControlledInput {...props} />
}

function Dropdown(props: TextInputProps) {
  const { name, label, boldLabel, placeholder, onDropDownPress, dropDownContainerStyle } = props
  const press = () => {
    keyboard.dismiss()
    onDropDownPress?.()
  }
  return (
    <Pressable
      role="button"
      aria-label={boldLabel?.trim() || label?.trim() || placeholder}
      testID={`text-input-${name}`}
      onPress={press}
      style={({ pressed }) => [styles.dropdown, pressed && styles.pressed, dropDownContainerStyle]}
    >
      <View style={styles.untouchable}>
        <ControlledInput {...props} />
      </View>
    </Pressable>
  )
}
