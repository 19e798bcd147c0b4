import { useState, type Ref } from 'react'
import { TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native'
import { Icon } from '../primitives/Icon'
import { calcDesignSize, colors } from '../tokens'
import { styles } from './SearchField.styles'

interface SearchProps extends Pick<TextInputProps, 'onFocus' | 'onBlur' | 'tabIndex' | 'testID'> {
  ref?: Ref<TextInput>
  Placeholder?: string
  /** Called with the whole new text, without the whitespace after it. */
  onSearch?: (text: string) => void
  searchText?: string
  style?: StyleProp<ViewStyle>
}

/** The grey search bar. The parent component holds the text. */
export function Search({ Placeholder = 'Search', onSearch, searchText, style, ...field }: SearchProps) {
  // The field keeps the whitespace after the text, because the user may go on to type a second word.
  const [typedText, setTypedText] = useState(searchText)
  return (
    <View style={[styles.bar, style]}>
      <Icon name="search" size={calcDesignSize(20)} color={colors['grey-60']} />
      <TextInput
        testID="search-input"
        {...field}
        style={styles.input}
        value={typedText?.trimEnd() === searchText ? typedText : searchText}
        onChangeText={text => {
          setTypedText(text)
          onSearch?.(text.trimEnd())
        }}
        placeholder={Placeholder}
        placeholderTextColor={colors['grey-60']}
        cursorColor={colors['primary-black']}
        autoCapitalize="none"
        autoCorrect={false}
        allowFontScaling={false}
        accessibilityIgnoresInvertColors
        enterKeyHint="search"
        aria-label={Placeholder}
      />
    </View>
  )
}
