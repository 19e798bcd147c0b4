import { useFormContext, useWatch } from 'react-hook-form'
import { View } from 'react-native'
import { keyboard } from '@/platform/keyboard'
import { Touchable } from '../primitives/Touchable'
import { ControlledInput } from './ControlledInput'
import { styles } from './TextInput.styles'
import type { TextInputProps } from './textInputProps'

/** The text field of the app's forms. Outside of a `FormProvider` it renders nothing. */
export function TextInput({ nextField, placeholder, ...given }: TextInputProps) {
  const form = useFormContext()
  if (!form || !given.name) return null
  const props: TextInputProps = {
    placeholder: placeholder ?? given.label,
    ...(nextField && {
      enterKeyHint: 'next',
      submitBehavior: 'submit',
      onSubmitEditing: () => form.setFocus(nextField),
    }),
    ...given,
  }
  return props.hasDropdown ? <Dropdown {...props} /> : <ControlledInput {...props} />
}

function Dropdown(props: TextInputProps) {
  const { name, label, boldLabel, placeholder, secureTextInput } = props
  const value = useWatch({ name })
  const title = boldLabel?.trim() || label?.trim() || ''
  const content = (!secureTextInput && value) || placeholder || ''
  const press = () => {
    keyboard.dismiss()
    props.onDropDownPress?.()
  }
  return (
    <Touchable
      activeOpacity={0.8}
      aria-label={`${title} ${content}`.trim()}
      testID={`text-input-${name}`}
      onPress={press}
      style={[styles.dropdown, props.dropDownContainerStyle]}
    >
      <View style={styles.untouchable}>
        <ControlledInput {...props} />
      </View>
    </Touchable>
  )
}
