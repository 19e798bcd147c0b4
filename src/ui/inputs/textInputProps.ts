import type { ReactNode } from 'react'
import type { UseControllerProps } from 'react-hook-form'
import type { StyleProp, TextInputProps as PlatformTextInputProps, ViewStyle } from 'react-native'

export interface TextInputProps extends Omit<
  PlatformTextInputProps,
  'style' | 'secureTextEntry' | 'onFocus' | 'onBlur'
> {
  /** The form field it is bound to. */
  name: string
  /** Small, above the box. A blank keeps the row, and with it the place of the error message. */
  label?: string
  /** The label, unless another one is given. */
  placeholder?: string
  /** The form field that the keyboard's key leads on to. */
  nextField?: string
  boldLabel?: string
  rules?: UseControllerProps['rules']
  disabled?: boolean
  secureTextInput?: boolean
  /** For an address or a code: removes whitespace, which people often paste with it. */
  noWhitespace?: boolean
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
