import { useEffect, type RefObject } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { calcDesignSize } from '@/ui/tokens'
import { DropdownItem } from './DropdownItem'
import { PageBackdrop } from './PageBackdrop'
import { useInAppNotifications } from './useInAppNotifications'

interface DropdownProps {
  contentContainerStyle?: StyleProp<ViewStyle>
  dropDownItemHeight?: number
  /** The page that contains the cards. */
  scrollViewRef: RefObject<{ scrollTo: (to: { y: number; animated: boolean }) => void } | null>
  /** The scroll position of the page. Default: the page is at its top. */
  scrollY?: SharedValue<number>
  /** The height of the visible part of the page. Default: the height of the window. */
  pageHeight?: number
}

const SPREADING = { duration: 500, easing: Easing.inOut(Easing.exp) }

/** The notification cards of a home. They lie in a stack; a press on the first card expands it. */
export function Dropdown({
  contentContainerStyle,
  dropDownItemHeight = calcDesignSize(76),
  scrollViewRef,
  ...page
}: DropdownProps) {
  const { options, isDropdownExpanded, setDropdownExpanded, markOptionAsDismissed } = useInAppNotifications()
  const progress = useSharedValue(isDropdownExpanded ? 1 : 0)

  useEffect(() => {
    progress.set(withTiming(isDropdownExpanded ? 1 : 0, SPREADING))
  }, [isDropdownExpanded, progress])

  // Collapse the stack when the home loses the focus. Otherwise the header of every other page would be dimmed, with a
  // button that clears the cards.
  useOnFocus(() => () => setDropdownExpanded(false))

  if (options.length === 0) return null

  function pressFirst(label: string) {
    if (options.length > 1) return setDropdownExpanded(!isDropdownExpanded)
    markOptionAsDismissed(label)
    setDropdownExpanded(false)
  }

  return (
    <>
      <PageBackdrop {...page} isActive={isDropdownExpanded} />
      <Animated.View entering={FadeIn} exiting={FadeOut} style={contentContainerStyle}>
        <View style={[styles.cards, { height: dropDownItemHeight }]}>
          {options.map((option, index) => (
            <DropdownItem
              key={option.label}
              {...option}
              index={index}
              length={options.length}
              progress={progress}
              itemHeight={dropDownItemHeight}
              isExpanded={isDropdownExpanded}
              onPress={isFirstOfStack => {
                scrollViewRef.current?.scrollTo({ y: 0, animated: true })
                if (isFirstOfStack) pressFirst(option.label)
              }}
              onDismiss={() => markOptionAsDismissed(option.label)}
            />
          ))}
        </View>
      </Animated.View>
    </>
  )
}

const styles = StyleSheet.create({
  cards: { marginHorizontal: calcDesignSize(16) },
})
