import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { TransactionListFlow } from '@/features/transactions/transactionModel'
import { getTransactionMetaData } from '@/features/transactions/transactionRow'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { detailDate, MISSING } from './detailTexts'
import { DetailsPage, Headline } from './DetailsPage'
import { ShortId } from './ShortId'
import { StatusBadge } from './StatusBadge'
import { useShownGroup } from './useShownGroup'

/** For a type that has no page of its own yet: what its row tells, and how far it is. */
export function PlainDetails() {
  const { transactionInfo, scrollViewRef } = useShownGroup((answer, shown) => ({ ...shown, ...answer }))
  const recipients = useMagicWalletStore.use.magicWalletPhoneBookRecipients()
  const flow = transactionInfo.flow ?? TransactionListFlow.RECENT_TRANSFERS
  const { title, topValue } = getTransactionMetaData(transactionInfo, flow, recipients)
  return (
    <DetailsPage headerTitle={title} scrollViewRef={scrollViewRef}>
      <Headline amount={topValue || MISSING} date={detailDate(transactionInfo.createdAt)} />
      <ComponentContainerList
        list={[
          { label: 'Status', valueChild: <StatusBadge transaction={transactionInfo} /> },
          { label: 'Order ID', valueChild: <ShortId id={transactionInfo.id} /> },
        ]}
      />
    </DetailsPage>
  )
}
