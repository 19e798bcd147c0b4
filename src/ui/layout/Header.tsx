import { useState, type ReactNode } from 'react'
import { Platform, View, type LayoutChangeEvent } from 'react-native'
import Animated, { interpolateColor, useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { LightBlur } from '../primitives/LightBlur'
import { calcDesignSize, colors } from '../tokens'
import { Avatar } from './Avatar'
import { BluredBackdrop } from './BluredBackdrop'
import { ClearAllButton } from './ClearAllButton'
import { COLLAPSE_DISTANCE, collapsing } from './collapse'
import { styles } from './Header.styles'
import { injectedHooks } from './injectedHooks'
import { useHeader } from './useHeader'
import { WalletChip } from './WalletChip'

interface HeaderProps {
  /** Scroll position of the page. */
  scrollY: SharedValue<number>
  headerTitle: string
  /** Shown between the title and the wallet. */
  rightChild?: ReactNode
  showProfilePicture?: boolean
  showPrimaryWallet?: boolean
  /** Puts the header behind the page's own sheet. */
  bottomSheetFlag?: boolean
}

const fontSizes = [calcDesignSize(28), calcDesignSize(15)] as const
const lineHeights = [calcDesignSize(33), calcDesignSize(20)] as const
const background = colors['primary-grey']

/** The title bar that floats over a page and shrinks while the page scrolls. */
export function Header({
  scrollY,
  headerTitle,
  rightChild,
  showProfilePicture = false,
  showPrimaryWallet = false,
  bottomSheetFlag = false,
}: HeaderProps) {
  const header = useHeader({ showProfilePicture })
  const { primaryWallet, disableLayoutPaddingTop } = header
  const { layout, setLayout } = injectedHooks.useHeaderLayout()
  // While the notification cards are expanded, "Clear all" takes the place of the wallet.
  const { isExpanded } = injectedHooks.useNotificationDropdown()
  // A header that mounts before any size is stored measures itself until it unmounts.
  const [measuresItself] = useState(layout.height === 0)
  const measure = ({ nativeEvent: { layout: box } }: LayoutChangeEvent) =>
    setLayout({ height: box.height, width: box.width })

  const { top } = useSafeAreaInsets()
  const [height, smallHeight] = headerHeights(top, disableLayoutPaddingTop)
  const isBlurred = Platform.OS === 'ios' && !disableLayoutPaddingTop

  const bar = useAnimatedStyle(
    () => ({
      height: collapsing(scrollY, height, smallHeight),
      borderBottomWidth: collapsing(scrollY, 0, 1),
      backgroundColor: isBlurred
        ? interpolateColor(scrollY.get(), [0, COLLAPSE_DISTANCE], [background, `${background}00`])
        : background,
    }),
    [scrollY, height, smallHeight, isBlurred],
  )
  const title = useAnimatedStyle(
    () => ({
      fontSize: collapsing(scrollY, fontSizes[0], fontSizes[1]),
      lineHeight: collapsing(scrollY, lineHeights[0], lineHeights[1]),
    }),
    [scrollY],
  )

  return (
    <>
      <Animated.View
        onLayout={measuresItself ? measure : undefined}
        style={[styles.bar, bottomSheetFlag && styles.underSheet, bar]}
      >
        {isBlurred && <LightBlur amount={30} />}
        <View style={styles.row}>
          <View style={styles.titleGroup}>
            {showProfilePicture && (
              <Avatar {...header} scrollY={scrollY} onPress={header.onProfilePicturePressHandler} />
            )}
            <Animated.Text
              role="heading"
              numberOfLines={1}
              allowFontScaling={false}
              testID={headerTitle}
              style={[styles.title, title]}
            >
              {headerTitle}
            </Animated.Text>
          </View>
          {rightChild}
          {showPrimaryWallet && primaryWallet && !isExpanded && (
            <WalletChip
              scrollY={scrollY}
              address={primaryWallet.address}
              imageUrl={primaryWallet.imageUrl}
              onPress={header.onPrimaryWalletPressHandler}
            />
          )}
        </View>
      </Animated.View>
      <BluredBackdrop customStyle={styles.backdrop} customHeight={layout.height} />
      <ClearAllButton headerHeight={layout.height} />
    </>
  )
}

/** Expanded and collapsed height, in layout points. */
function headerHeights(topInset: number, disableLayoutPaddingTop: boolean): [number, number] {
  if (Platform.OS !== 'ios') return [60, 53]
  return disableLayoutPaddingTop ? [53, 102 - topInset] : [53 + topInset, 102]
}
