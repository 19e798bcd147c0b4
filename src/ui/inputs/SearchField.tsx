import { TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native'
import { Icon } from '../primitives/Icon'
import { calcDesignSize, colors } from '../tokens'
import { styles } from './SearchField.styles'

export interface SearchProps extends Pick<TextInputProps, 'onFocus' | 'onBlur'> {
  Placeholder?: string
  /** Called with the whole new text. */
  onSearch?: (text: string) => void
  searchText?: string
  style?: StyleProp<ViewStyle>
}

/** The grey search bar. Its owner holds the text. */
export function Search({ Placeholder = 'Search', onSearch, searchText, style, ...events }: SearchProps) {
  return (
    <View style={[styles.bar, style]}>
      <Icon name="search" size={calcDesignSize(20)} color={colors['grey-60']} />
      <TextInput
        {...events}
        style={styles.input}
        value={searchText}
        onChangeText={onSearch}
        placeholder={Placeholder}
        placeholderTextColor={colors['grey-60']}
        autoCapitalize="none"
        allowFontScaling={false}
        accessibilityIgnoresInvertColors
        enterKeyHint="search"
        aria-label={Placeholder}
        testID="search-input"
      />
    </View>
  )
}
