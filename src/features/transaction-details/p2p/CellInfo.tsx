import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, type ColorKey } from '@/ui/tokens'

interface CellInfoProps {
  title: string
  actionText: string
  backgroundColor?: ColorKey
  /** The colour of the texts and of the chevron. */
  textColor?: ColorKey
  leftChild?: ReactNode
  onPress?: () => void
  disabled?: boolean
  activeOpacity?: number
}

/** A row that says what is missing, with the action that helps. */
export const CellInfo = ({
  title,
  actionText,
  backgroundColor = 'grey-20',
  textColor = 'grey-70',
  leftChild,
  onPress,
  disabled = false,
  activeOpacity = 0.7,
}: CellInfoProps) => (
  <Touchable
    onPress={onPress}
    disabled={disabled}
    activeOpacity={activeOpacity}
    style={[styles.row, { backgroundColor: colors[backgroundColor] }]}
  >
    <View style={styles.subject}>
      {leftChild}
      <Text size={17} color={colors[textColor]} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
    <View style={styles.action}>
      <Text size={15} color={colors[textColor]}>
        {actionText}
      </Text>
      <Icon name="chevron-right" size={calcDesignSize(16)} color={colors[textColor]} />
    </View>
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: calcDesignSize(8),
    padding: calcDesignSize(8),
    borderRadius: calcDesignSize(10),
  },
  subject: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: calcDesignSize(6) },
  title: { flexShrink: 1 },
  action: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(2) },
})
