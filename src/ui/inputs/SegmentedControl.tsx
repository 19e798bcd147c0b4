import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated'
import { useSize } from '../helpers/useSize'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors, type ColorKey } from '../tokens'

interface SegmentedControlProps {
  options?: readonly string[]
  selectedIndex?: number
  onChange: (index: number) => void
  activeTextColor?: ColorKey
  inactiveTextColor?: ColorKey
  backgroundColor?: ColorKey
  activeBackgroundColor?: ColorKey
  style?: StyleProp<ViewStyle>
}

/** A few options side by side, one of which is selected. */
export function SegmentedControl({
  options = [],
  selectedIndex = 0,
  onChange,
  activeTextColor = 'primary-black',
  inactiveTextColor = 'grey-60',
  backgroundColor = 'primary-white',
  activeBackgroundColor = 'grey-10',
  style,
}: SegmentedControlProps) {
  const { size, onLayout } = useSize()
  return (
    <View
      role="tablist"
      onLayout={onLayout}
      style={[styles.control, { backgroundColor: colors[backgroundColor] }, style]}
    >
      {size && options.length > 0 && (
        <Highlight
          width={size.width / options.length}
          index={selectedIndex}
          color={colors[activeBackgroundColor]}
        />
      )}
      {options.map((option, index) => {
        const isSelected = index === selectedIndex
        return (
          <Touchable
            key={option}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onChange(index)}
            style={styles.segment}
          >
            <Text
              size={17}
              numberOfLines={1}
              color={colors[isSelected ? activeTextColor : inactiveTextColor]}
            >
              {option}
            </Text>
          </Touchable>
        )
      })}
    </View>
  )
}

/** The background of the selected option. It slides when another option is selected. */
function Highlight({ width, index, color }: { width: number; index: number; color: string }) {
  const place = width * index
  const moved = useAnimatedStyle(
    () => ({ transform: [{ translateX: withSpring(place, { damping: 20, stiffness: 200 }) }] }),
    [place],
  )
  return <Animated.View style={[styles.highlight, { width, backgroundColor: color }, moved]} />
}

const styles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    height: calcDesignSize(34),
    borderRadius: calcDesignSize(8),
    overflow: 'hidden',
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  highlight: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: calcDesignSize(8),
  },
})
