import type { ReactNode, RefObject } from 'react'
import type { RefreshControlProps, ScrollView, StyleProp, ViewStyle } from 'react-native'
import type { ButtonType } from '../primitives/Button'
import type { ColorKey } from '../tokens'

/** A button of the page's footer, as a screen's logic hands it over. */
export interface PageLayoutButtonProps {
  text?: string
  /** Called once the keyboard has been told to close. */
  onPress?: () => void
  isLoading?: boolean
  disabled?: boolean
  /**
   * It pays or places an order. The page enables it once the customer has had the time to read what it does; see
   * `useReviewTime.ts`.
   */
  isPayment?: boolean
  /** Set by the page: disabled for a moment, with the look of an enabled button. */
  isOnHold?: boolean
  /** Look of the main button. */
  type?: ButtonType
  /** Look of the left and the right button. */
  buttonCustomType?: ButtonType
  /** Makes the left button a small square with this icon alone. */
  icon?: ReactNode
  leftIcon?: ReactNode
  rightIcon?: ReactNode
  buttonTextColor?: string
  buttonCustomStyle?: StyleProp<ViewStyle>
  testID?: string
}

export interface PageLayoutModalProps {
  headerTitle?: string
  /** Shown instead of `headerTitle`, larger. */
  boldHeaderTitle?: string
  /** A colour value. */
  headerTitleColor?: string
  hideCloseButton?: boolean
  /** Instead of going back one screen. */
  onClosePress?: () => void
}

export interface PageLayoutFooterProps {
  /** One large button on a panel at the bottom edge. */
  mainButtonProps?: PageLayoutButtonProps
  /** The way back. */
  leftButtonProps?: PageLayoutButtonProps
  /** The way on. */
  rightButtonProps?: PageLayoutButtonProps
  /** At the end of the button row. */
  customBottomButtons?: ReactNode
  /** Above the panel while the keyboard is hidden. Like the next two it needs a left, right or custom button. */
  footerChild?: ReactNode
  /** In the panel, above the buttons. */
  contextualNavInfo?: ReactNode
  searchProps?: { placeholder?: string; onSearchTextChange?: (text: string) => void }
  hideFooterBackground?: boolean
  /** Keeps the end of the body free of the floating panel. */
  enableSafeSpace?: boolean
  /** Leaves out the row that repeats the buttons above the keyboard. */
  disableInputAccessoryView?: boolean
}

export interface PageLayoutProps extends PageLayoutFooterProps {
  children?: ReactNode
  /** Fills the page behind everything, in place of its ground. */
  backdrop?: ReactNode
  /** Title of the header that collapses while the page scrolls. */
  headerTitle?: string
  showProfilePicture?: boolean
  headerRightChild?: ReactNode
  /** Title at the top of the body. */
  nonAnimatedHeaderTitle?: string
  headerTitleColor?: ColorKey
  subtitle?: string
  subtitleChildren?: ReactNode
  /** Header row of a modal page. */
  modalProps?: PageLayoutModalProps
  scrollEnabled?: boolean
  scrollViewRef?: RefObject<ScrollView | null>
  refreshControlProps?: Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'progressViewOffset'>
  style?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  noMarginHorizontal?: boolean
  hideFooterExtraSpace?: boolean
}
