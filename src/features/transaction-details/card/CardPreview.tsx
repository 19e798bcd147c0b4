import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, space } from '@/ui/tokens'

export interface CardPreviewProps {
  icon: ReactNode
  title: string
  rightChild?: ReactNode
  /** The position in the list. All rows but the first have a margin above them. */
  index?: number
  onPress?: () => void
  isLoading?: boolean
}

/** A row for the merchant, the merchant's location, or the card that paid. */
export function CardPreview({ icon, title, rightChild, index = 0, onPress, isLoading }: CardPreviewProps) {
  const distance = index > 0 && styles.belowAnother
  if (isLoading) return <SkeletonPlaceholder styleProps={[styles.shimmer, distance]} />
  return (
    <Touchable onPress={onPress} style={[styles.row, distance]}>
      <View style={styles.subject}>
        {icon}
        <Text size={17} style={styles.title}>
          {title}
        </Text>
      </View>
      {rightChild}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  shimmer: { width: calcDesignSize(150), height: calcDesignSize(20), borderRadius: calcDesignSize(9) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space('spacing_8'),
  },
  belowAnother: { marginTop: space('spacing_10') },
  subject: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: space('spacing_8') },
  title: { flexShrink: 1 },
})
