import { useState } from 'react'
import { Pressable, Text, TextInput, View } from 'react-native'
import type { DialogAnswer, DialogRequest } from './contract'
import { styles } from './dialogs.styles'

interface Props {
  request: DialogRequest
  onAnswer: (answer: DialogAnswer) => void
}

export function DialogCard({ request, onAnswer }: Props) {
  const { title, message, fields = [], buttons } = request
  const [values, setValues] = useState(() =>
    Object.fromEntries(fields.map(({ name, value = '' }) => [name, value])),
  )
  const mainButton = buttons.findLast(button => button.style !== 'cancel')
  const submit = () => {
    if (mainButton) onAnswer({ button: mainButton.key, values })
  }

  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {message ? <Text style={styles.message}>{message}</Text> : null}
      {fields.map(({ name, label, secret }, index) => (
        <View key={name}>
          <Text style={styles.label}>{label}</Text>
          <TextInput
            aria-label={label}
            autoCapitalize="none"
            autoCorrect={false}
            autoFocus={index === 0}
            secureTextEntry={secret}
            style={styles.input}
            value={values[name]}
            onChangeText={text => setValues(current => ({ ...current, [name]: text }))}
            onSubmitEditing={submit}
          />
        </View>
      ))}
      <View style={buttons.length === 2 ? styles.buttonRow : styles.buttonColumn}>
        {buttons.map(button => (
          <Pressable
            key={button.key}
            role="button"
            style={({ pressed }) => [
              styles.button,
              button === mainButton && styles.mainButton,
              button.style === 'destructive' && styles.destructiveButton,
              pressed && styles.pressed,
            ]}
            onPress={() => onAnswer({ button: button.key, values })}
          >
            <Text
              style={[
                styles.buttonText,
                button === mainButton && styles.mainText,
                button.style === 'destructive' && styles.destructiveText,
              ]}
            >
              {button.text}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  )
}
