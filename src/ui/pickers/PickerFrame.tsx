import { View } from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useKeyboardHeight } from '../inputs/useKeyboardHeight'
import { AnimatedList, type AnimatedListProps } from '../lists/AnimatedList'
import { listStyles } from '../lists/listStyles'
import { Icon } from '../primitives/Icon'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize, colors } from '../tokens'

interface PickerFrameProps<Row> extends Omit<AnimatedListProps<Row>, 'scrollHandler' | 'animatedStyle'> {
  title?: string
  onClose: () => void
}

const lineThickness = calcDesignSize(1)

/**
 * A full-height picker: a title with a close button, a line that becomes visible when the rows scroll, and the list.
 */
export function PickerFrame<Row>({ title, onClose, ...list }: PickerFrameProps<Row>) {
  const { bottom } = useSafeAreaInsets()
  const { keyboardHeight } = useKeyboardHeight({ extraHeight: bottom - calcDesignSize(8) })
  const scrollY = useSharedValue(0)
  const scrollHandler = useAnimatedScrollHandler(event => scrollY.set(event.contentOffset.y), [scrollY])

  const line = useAnimatedStyle(
    () => ({
      borderBottomWidth: interpolate(scrollY.get(), [0, 70], [0, lineThickness], Extrapolation.CLAMP),
    }),
    [scrollY],
  )
  const aboveKeyboard = useAnimatedStyle(
    () => ({ transform: [{ translateY: keyboardHeight.get() }] }),
    [keyboardHeight],
  )

  return (
    <View style={listStyles.contentContainer}>
      <View style={listStyles.bottomSheetHeader}>
        <Text size={17} color={colors['grey-80']} style={listStyles.searchText} role="heading">
          {title}
        </Text>
        <Touchable
          onPress={onClose}
          hitSlop={calcDesignSize(20)}
          aria-label="Close"
          testID="close-picker"
          style={listStyles.searchText}
        >
          <Icon name="x" size={calcDesignSize(24)} color={colors['grey-80']} />
        </Touchable>
      </View>
      <Animated.View style={[listStyles.headerBottomBorder, { borderColor: colors['grey-20'] }, line]} />
      <AnimatedList {...list} scrollHandler={scrollHandler} animatedStyle={aboveKeyboard} />
    </View>
  )
}
