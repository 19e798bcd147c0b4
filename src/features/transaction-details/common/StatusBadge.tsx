import { StyleSheet } from 'react-native'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { statusBadgeOf } from '@/features/transactions/transactionStatus'
import { Badge } from '@/ui/labels/Badge'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface StatusBadgeProps {
  transaction: TransactionGroup
  /** The icon of the lists in place of the badge's own. */
  hasListIcon?: boolean
  iconSize?: number
}

/** How far a transaction is. One whose type knows no such status has no badge. */
export function StatusBadge({ transaction, hasListIcon, iconSize = 16 }: StatusBadgeProps) {
  const badge = statusBadgeOf(transaction)
  if (!badge) return null
  const icon = hasListIcon ? badge.iconUrl : badge.statusIcon
  return (
    <Badge
      type="large"
      text={badge.text}
      textSize={15}
      color={colors[badge.badgeTextColor]}
      backgroundColor={colors[badge.badgeBackgrounColor]}
      leftChild={
        !!icon && <Image source={{ uri: icon }} width={iconSize} height={iconSize} style={styles.icon} />
      }
    />
  )
}

const styles = StyleSheet.create({
  icon: { borderRadius: calcDesignSize(8), marginRight: space('spacing_4') },
})
