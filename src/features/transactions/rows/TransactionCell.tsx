import type { TransactionGroup, TransactionListFlow } from '@/features/customer/transactions/transactionModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { formatDate } from '@/ui/format/dates'
import { useToday } from '@/ui/format/useToday'
import { CellItem, type CellItemProps } from '@/ui/rows/CellItem'
import { getTransactionMetaData } from './transactionRow'
import { VaultTransactionImage } from './VaultTransactionImage'

interface TransactionCellProps extends Pick<
  CellItemProps,
  'index' | 'length' | 'handleBorderAndSpacing' | 'customStyle'
> {
  transaction: TransactionGroup
  flow: `${TransactionListFlow}`
  /** Opens the details. A transaction without a details page can't be pressed. */
  onPress: () => void
}

/** One row in a list of transactions. */
export function TransactionCell({ transaction, flow, onPress, ...cellProps }: TransactionCellProps) {
  const recipients = useMagicWalletStore.use.magicWalletPhoneBookRecipients()
  const today = useToday()
  const row = getTransactionMetaData(transaction, flow, recipients, today)
  const { title, subtitle } = row.transactionGroupType ? row : textsOfUnknownType(transaction)
  const hasDetails = !!row.title
  return (
    <CellItem
      {...cellProps}
      onItemPress={hasDetails ? onPress : undefined}
      hideArrow={!hasDetails}
      title={title}
      subtitle={subtitle}
      imageUrl={row.logoUrl}
      imageInitials={row.imageInitials}
      customImageContainerStyle={row.customImageStyle}
      customImageChild={row.customImageChild && <VaultTransactionImage {...row.customImageChild} />}
      topValue={row.topValue}
      customTopValueStyle={row.customTopValueStyle}
      bottomValue={row.bottomValue}
      topLeftIconUrl={row.topLeftIconUrl}
      bottomRightIconUrl={row.bottomRightIconUrl}
    />
  )
}

/** For a type that this version of the app doesn't know. The row is shown all the same, because money has moved. */
const textsOfUnknownType = ({ createdAt }: TransactionGroup) => ({
  title: 'Transfer',
  subtitle: createdAt && formatDate(createdAt, 'MMM DD, hh:mmA'),
})
