import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { useSize } from '../helpers/useSize'
import { Icon } from '../primitives/Icon'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { SkeletonPlaceholder } from '../skeletons/SkeletonPlaceholder'
import { colors, type TextWeight } from '../tokens'
import { RedactedText } from './RedactedText'
import {
  ListItemContentAlignItemsMap,
  ListItemSpacingMap,
  styles,
  type ListItemType,
} from './ListItem.styles'

interface ListItemProps {
  title?: ReactNode
  titleWeight?: TextWeight
  titleStyle?: StyleProp<TextStyle>
  /** Shown beside the title. */
  titleBadge?: ReactNode
  subtitle?: string
  /** A line of text above the row. */
  preTitle?: string
  leftChild?: ReactNode
  rightChild?: ReactNode
  /** Shows a chevron after `rightChild`. */
  showArrow?: boolean
  applyRightPaddingToArrow?: boolean
  /** Shows a thin line at the bottom that starts under the text. */
  showBottomBorder?: boolean
  type?: ListItemType
  /** Shows skeletons in place of the left view and the texts. */
  loading?: boolean
  /** Makes the texts unreadable. */
  blurText?: boolean
  onPress?: () => void
  disabled?: boolean
  activeOpacity?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A row with a left view, two lines of text and a right view. */
export function ListItem({
  title,
  titleWeight = 'semi-bold',
  titleStyle,
  titleBadge,
  subtitle,
  preTitle,
  leftChild,
  rightChild,
  showArrow,
  applyRightPaddingToArrow,
  showBottomBorder,
  type = 'option',
  loading,
  blurText,
  onPress,
  disabled,
  activeOpacity = 0.7,
  style,
  testID,
}: ListItemProps) {
  const group = useSize()
  const spacing = ListItemSpacingMap[type]
  const alignItems = loading ? 'flex-start' : ListItemContentAlignItemsMap[type]

  const texts = (
    <>
      <View style={styles.titleLine}>
        <Text size={17} weight={titleWeight} numberOfLines={1} style={[styles.title, titleStyle]}>
          {title}
        </Text>
        {titleBadge}
      </View>
      {!!subtitle && (
        <Text size={15} color={colors['grey-60']}>
          {subtitle}
        </Text>
      )}
    </>
  )

  return (
    <Touchable
      testID={testID}
      activeOpacity={activeOpacity}
      disabled={disabled}
      onPress={onPress}
      style={[style, showBottomBorder && styles.aboveBorder]}
    >
      {!!preTitle && (
        <Text size={15} weight="semi-bold" color={colors['blue-50']} style={styles.preTitle}>
          {preTitle}
        </Text>
      )}
      <View style={[styles.content, { alignItems, gap: spacing.left }]}>
        {leftChild && loading ? <SkeletonPlaceholder styleProps={styles.leftSkeleton} /> : leftChild}
        <View style={styles.group} onLayout={group.onLayout}>
          <View style={[styles.texts, { gap: loading ? ListItemSpacingMap.option.texts : spacing.texts }]}>
            {loading ? (
              <>
                <SkeletonPlaceholder styleProps={styles.titleSkeleton} />
                {!!subtitle && <SkeletonPlaceholder styleProps={styles.subtitleSkeleton} />}
              </>
            ) : blurText ? (
              <RedactedText hasSubtitle={!!subtitle} titleWeight={titleWeight}>
                {texts}
              </RedactedText>
            ) : (
              texts
            )}
          </View>
          <View style={styles.right}>
            {rightChild}
            {showArrow && (
              <Icon
                name="chevron-right"
                size={20}
                color={colors['grey-50']}
                style={applyRightPaddingToArrow && styles.arrowPadding}
              />
            )}
          </View>
        </View>
      </View>
      {showBottomBorder && <View style={[styles.border, { width: group.size?.width ?? 0 }]} />}
    </Touchable>
  )
}
