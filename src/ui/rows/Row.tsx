import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '../primitives/Text'
import { SkeletonPlaceholder } from '../skeletons/SkeletonPlaceholder'
import { colors } from '../tokens'
import { Information } from './Information'
import { styles } from './Row.styles'

export interface RowProps {
  label?: string
  value?: string
  /** A second line under the value. */
  subValue?: string
  /** Shown in place of the value and its second line. */
  valueChild?: ReactNode
  /** The last row of `length` has no gap below it. */
  index?: number
  length?: number
  /** Adds an information button after the label. */
  onLeftInformationPress?: () => void
  /** Adds an information button before the value. */
  onInfromationPress?: () => void
  isLoading?: boolean
}

/** A label and its value on one line. */
export function Row({
  label,
  value,
  subValue,
  valueChild,
  index,
  length,
  onLeftInformationPress,
  onInfromationPress,
  isLoading,
}: RowProps) {
  return (
    <View style={[styles.row, !isLastRow(index, length) && styles.gapBelow]}>
      <View style={styles.labelSide}>
        <Text size={17} color={colors['grey-60']} style={styles.shrinking}>
          {label}
        </Text>
        {onLeftInformationPress && (
          <Information onPress={onLeftInformationPress} customStyle={styles.afterLabel} />
        )}
      </View>
      <View style={styles.valueSide}>
        {onInfromationPress && <Information onPress={onInfromationPress} />}
        {isLoading ? (
          <SkeletonPlaceholder styleProps={styles.skeleton} />
        ) : valueChild ? (
          <View style={styles.valueChild}>{valueChild}</View>
        ) : (
          <View style={styles.values}>
            <Text
              size={17}
              weight="medium"
              color={colors['grey-90']}
              textAlign="right"
              style={styles.value}
              testID={`${label}-value`}
            >
              {value}
            </Text>
            {!!subValue && (
              <Text size={15} color={colors['grey-70']} textAlign="right" style={styles.subValue}>
                {subValue}
              </Text>
            )}
          </View>
        )}
      </View>
    </View>
  )
}

export const isLastRow = (index?: number, length?: number) =>
  index !== undefined && length !== undefined && index === length - 1
