import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space, type ColorKey } from '@/ui/tokens'

interface TileProps {
  title: string
  /** Undefined while it is still loading. */
  subtitle?: string
  subtitleTextColor?: ColorKey
  leftChild?: ReactNode
  onPress?: () => void
  disabled?: boolean
  isSelected?: boolean
  loading?: boolean
}

/** A card for one of several options. */
export function Tile({
  title,
  subtitle,
  subtitleTextColor = 'grey-60',
  leftChild,
  onPress,
  disabled,
  isSelected = false,
  loading = false,
}: TileProps) {
  const isMarked = isSelected && !loading
  return (
    <Touchable
      role="radio"
      aria-checked={isMarked}
      aria-label={`${title} ${subtitle ?? ''}`}
      testID={`${title}-${subtitle ?? ''}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, isMarked && styles.selected]}
    >
      {loading ? (
        <>
          <SkeletonPlaceholder styleProps={styles.pictureSkeleton} />
          <View style={styles.texts}>
            <SkeletonPlaceholder styleProps={styles.textSkeleton} />
            <SkeletonPlaceholder styleProps={styles.textSkeleton} />
          </View>
        </>
      ) : (
        <>
          {leftChild}
          <View style={styles.texts}>
            <Text size={17} weight="semi-bold" numberOfLines={1}>
              {title}
            </Text>
            {subtitle === undefined ? (
              <SkeletonPlaceholder styleProps={styles.textSkeleton} />
            ) : (
              <Text size={15} color={colors[subtitleTextColor]} numberOfLines={1} adjustsFontSizeToFit>
                {subtitle}
              </Text>
            )}
          </View>
        </>
      )}
      {isMarked && (
        <View style={styles.tick}>
          <Icon name="circle-check" size={calcDesignSize(24)} color={colors['blue-50']} />
        </View>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space('spacing_8'),
    padding: space('spacing_12'),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
  selected: { backgroundColor: colors['blue-5'], borderColor: colors['blue-10'] },
  texts: { flex: 1, minWidth: 0, gap: calcDesignSize(2) },
  tick: { position: 'absolute', top: calcDesignSize(8), right: calcDesignSize(8) },
  pictureSkeleton: {
    width: calcDesignSize(40),
    height: calcDesignSize(40),
    borderRadius: calcDesignSize(20),
  },
  textSkeleton: { width: '70%', height: calcDesignSize(16), borderRadius: calcDesignSize(4) },
})
