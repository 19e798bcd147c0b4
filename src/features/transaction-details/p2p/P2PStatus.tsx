import { StyleSheet, View } from 'react-native'
import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { space } from '@/ui/tokens'
import { StatusBadge } from '../common/StatusBadge'

/** The status of a transfer between users. */
export function P2PStatus({ transaction }: { transaction: TransactionGroup }) {
  if (transaction.transactionStepsStatus !== 'DONE') {
    return <StatusBadge transaction={transaction} icon="list" iconSize={14} />
  }
  return (
    <View style={styles.done}>
      <Image source={{ uri: getImageUrl('magicDoneStatus') }} width={24} height={24} />
      <Text size={17}>Completed</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  done: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
})
