import { StyleSheet } from 'react-native'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { statusBadgeOf } from '@/features/transactions/transactionStatus'
import { Badge } from '@/ui/labels/Badge'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize, colors, space } from '@/ui/tokens'

interface StatusBadgeProps {
  transaction: TransactionGroup
  /** The icon before the text: the badge's own icon, the icon of the list rows, or none. */
  icon?: 'own' | 'list' | 'none'
  iconSize?: number
}

/** The status of a transaction. It renders nothing if the transaction's type has no badge for this status. */
export function StatusBadge({ transaction, icon = 'own', iconSize = 16 }: StatusBadgeProps) {
  const badge = statusBadgeOf(transaction)
  if (!badge) return null
  const uri = { own: badge.statusIcon, list: badge.iconUrl, none: undefined }[icon]
  return (
    <Badge
      type="large"
      text={badge.text}
      textSize={15}
      color={colors[badge.badgeTextColor]}
      backgroundColor={colors[badge.badgeBackgrounColor]}
      leftChild={!!uri && <Image source={{ uri }} width={iconSize} height={iconSize} style={styles.icon} />}
    />
  )
}

const styles = StyleSheet.create({
  icon: { borderRadius: calcDesignSize(8), marginRight: space('spacing_4') },
})
