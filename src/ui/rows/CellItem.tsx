import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Icon } from '../primitives/Icon'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { colors } from '../tokens'
import { styles } from './CellItem.styles'
import { CellPicture, type CellPictureProps } from './CellPicture'

export interface CellItemProps extends CellPictureProps {
  /** The position in the list determines the spacing and the `testID`. */
  index?: number
  length?: number
  /** Without it the cell does not react to presses. */
  onItemPress?: () => void
  title?: string
  customTitleStyle?: StyleProp<TextStyle>
  /** Shown above the title. */
  customTitleChild?: ReactNode
  subtitle?: string
  badge?: ReactNode
  /** Shown in place of the whole circle. */
  customImageChild?: ReactNode
  topValue?: string
  customTopValueStyle?: StyleProp<TextStyle>
  bottomValue?: string
  customBottomValueChild?: ReactNode
  rightChild?: ReactNode
  /** Shows a tick in place of the chevron. */
  isSelected?: boolean
  hideArrow?: boolean
  isDimmed?: boolean
  /** Adds space between the first and the last cell and the edges of the card around them. */
  handleBorderAndSpacing?: boolean
  customStyle?: StyleProp<ViewStyle>
  testID?: string
}

/** The standard cell of a list: picture, title and subtitle on the left, values and a mark on the right. */
export function CellItem({
  index,
  length,
  onItemPress,
  title,
  customTitleStyle,
  customTitleChild,
  subtitle,
  badge,
  customImageChild,
  topValue,
  customTopValueStyle,
  bottomValue,
  customBottomValueChild,
  rightChild,
  isSelected,
  hideArrow,
  isDimmed,
  handleBorderAndSpacing,
  customStyle,
  testID,
  ...picture
}: CellItemProps) {
  const isFirst = index === 0
  const isLast = length !== undefined && index === length - 1

  return (
    <Touchable
      aria-selected={isSelected}
      testID={testID ?? `${index}-cell-item`}
      activeOpacity={0.8}
      onPress={onItemPress}
      style={[
        styles.cell,
        !isFirst && styles.spaceAbove,
        !isLast && styles.spaceBelow,
        handleBorderAndSpacing && isFirst && styles.firstInCard,
        handleBorderAndSpacing && isLast && styles.lastInCard,
        isDimmed && styles.dimmed,
        customStyle,
      ]}
    >
      <View style={styles.left}>
        {customImageChild ?? <CellPicture {...picture} />}
        <View style={styles.texts}>
          {customTitleChild}
          {!!title && (
            <Text size={17} weight="semi-bold" numberOfLines={1} style={[styles.title, customTitleStyle]}>
              {title}
            </Text>
          )}
          {!!subtitle && (
            <Text size={13} color={colors['grey-60']} style={styles.subtitle}>
              {subtitle}
            </Text>
          )}
        </View>
        {badge}
      </View>
      <View style={styles.right}>
        <View style={styles.values}>
          {!!topValue && (
            <Text size={17} textAlign="right" style={customTopValueStyle}>
              {topValue}
            </Text>
          )}
          {!!bottomValue && (
            <Text size={13} color={colors['grey-60']} textAlign="right">
              {bottomValue}
            </Text>
          )}
          {customBottomValueChild}
        </View>
        {rightChild}
        {isSelected ? (
          <Icon name="check" color={colors['blue-50']} style={styles.tick} testID="cell-tick" />
        ) : (
          !hideArrow && (
            <Icon
              name="chevron-right"
              size={20}
              color={colors['grey-50']}
              style={styles.chevron}
              testID="cell-chevron"
            />
          )
        )}
      </View>
    </Touchable>
  )
}
