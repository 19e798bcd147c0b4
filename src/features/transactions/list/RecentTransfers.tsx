import { Fragment } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { TransactionListFlow, type TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { TextLink } from '@/ui/primitives/inlineText'
import { CellSeparator } from '@/ui/rows/CellSeparator'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { SectionHeader } from '@/ui/rows/SectionHeader'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize } from '@/ui/tokens'
import { TransactionCell } from '../rows/TransactionCell'
import { TransferPoll } from '../TransferPoll'
import { transferToPoll } from '../transferToPoll'
import { NoTransactions } from './NoTransactions'

interface RecentTransfersProps {
  /** All of them are shown, in this order. */
  transactions?: readonly TransactionGroup[]
  /**
   * All loaded transactions, if the card shows only some of them. One that it doesn't show may still be pending and
   * change the balances, so it is polled too.
   */
  loadedTransactions?: readonly TransactionGroup[]
  isLoading?: boolean
  flow?: `${TransactionListFlow}`
  hideHeader?: boolean
  headerTitle?: string
  /** Null hides the link. */
  headerCtaText?: string | null
  /** By default the link opens the Transfers tab, like the link in the footer. */
  headerOnPressCta?: () => void
  showFooterSeeAll?: boolean
  onSeeAllPress?: () => void
  emptyListMessage?: string
  /** The style of the card. */
  customStyle?: StyleProp<ViewStyle>
  customHeaderContinerStyle?: StyleProp<ViewStyle>
}

const openTransfers = () => navigate(ROUTES.Transfers)

/** A card with a few transactions, and links to the list of all transactions. */
export function RecentTransfers({
  transactions = [],
  loadedTransactions = transactions,
  isLoading = false,
  flow = TransactionListFlow.RECENT_TRANSFERS,
  hideHeader = false,
  headerTitle = 'Recent transfers',
  headerCtaText = 'See all',
  headerOnPressCta = openTransfers,
  showFooterSeeAll = false,
  onSeeAllPress = openTransfers,
  emptyListMessage,
  customStyle,
  customHeaderContinerStyle,
}: RecentTransfersProps) {
  const toPoll = transferToPoll(loadedTransactions)
  return (
    <>
      {toPoll && <TransferPoll transfer={toPoll} />}
      {!hideHeader && (
        <SectionHeader
          labelName={headerTitle}
          rightButtonLabel={headerCtaText || ' '}
          onPressRightButton={headerOnPressCta}
          style={customHeaderContinerStyle}
        />
      )}
      {isLoading ? (
        <SkeletonPlaceholder styleProps={styles.loading} />
      ) : (
        <ComponentContainer handleBorderAndSpacing customStyle={customStyle}>
          {transactions.length === 0 && <NoTransactions message={emptyListMessage} />}
          {transactions.map((transaction, index) => (
            <Fragment key={`${transaction.id}-${index}`}>
              {index > 0 && <CellSeparator />}
              <TransactionCell
                transaction={transaction}
                flow={flow}
                index={index}
                length={transactions.length}
                handleBorderAndSpacing
                onPress={() => navigate(ROUTES.TRANSACTION_DETAILS, { ...transaction, flow })}
              />
            </Fragment>
          ))}
          {showFooterSeeAll && (
            <View style={styles.footer}>
              <TextLink onPress={onSeeAllPress}>See all</TextLink>
            </View>
          )}
        </ComponentContainer>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  loading: {
    width: '100%',
    height: calcDesignSize(73),
    borderRadius: calcDesignSize(20),
    marginTop: calcDesignSize(8),
  },
  footer: { alignItems: 'center', paddingBottom: calcDesignSize(16) },
})
