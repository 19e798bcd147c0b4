import { LinearGradient } from 'expo-linear-gradient'
import { useState, type ComponentProps } from 'react'
import { Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Search } from '../inputs/SearchField'
import { calcDesignSize, colors, space } from '../tokens'

/** With this many rows or more, there is always a row behind the search field. */
export const rowsThatFade = 10

/** Properties of the search field of a list. */
export interface ListSearch {
  /** Called with the whole new text after every edit. */
  onSearchTextChange?: (text: string) => void
  searchPlaceholder?: string
  hideSearch?: boolean
}

interface BottomSearchProps extends ListSearch {
  /** Number of rows in the list above. */
  rowCount: number
  /** Style of the whole area. Callers pass the offset that follows the keyboard. */
  style?: ComponentProps<typeof Animated.View>['style']
  fieldStyle?: StyleProp<ViewStyle>
}

/** The search field at the bottom of a list, and a gradient in which the rows behind it fade out. */
export function BottomSearch({
  rowCount,
  onSearchTextChange,
  searchPlaceholder,
  hideSearch,
  style,
  fieldStyle,
}: BottomSearchProps) {
  const insets = useSafeAreaInsets()
  const [text, setText] = useState('')
  const [isFocused, setIsFocused] = useState(false)

  return (
    <Animated.View style={[styles.area, style]}>
      {(isFocused || rowCount >= rowsThatFade) && (
        <LinearGradient
          testID="list-fade"
          colors={[`${colors['primary-grey']}00`, colors['primary-grey'], colors['primary-grey']]}
          locations={[0, 0.8, 1]}
          style={[styles.fade, { bottom: insets.bottom + (Platform.OS === 'ios' ? 20 : 30) }]}
        />
      )}
      {!hideSearch && (
        <Search
          Placeholder={searchPlaceholder}
          searchText={text}
          onSearch={newText => {
            setText(newText)
            onSearchTextChange?.(newText)
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[
            styles.field,
            Platform.OS === 'ios' && { bottom: insets.bottom - calcDesignSize(6) },
            fieldStyle,
          ]}
        />
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    paddingHorizontal: calcDesignSize(16),
    paddingBottom: space('spacing_24'),
  },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: calcDesignSize(50),
    pointerEvents: 'none',
  },
  field: { flex: 1, width: 'auto' },
})
