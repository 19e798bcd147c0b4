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
  /** Shown as given. */
  transactions?: readonly TransactionGroup[]
  /** All that are loaded, if more than are shown: an older one can still change the balances. */
  loadedTransactions?: readonly TransactionGroup[]
  isLoading?: boolean
  flow?: `${TransactionListFlow}`
  hideHeader?: boolean
  headerTitle?: string
  /** Null leaves the link out. */
  headerCtaText?: string | null
  /** Without it the link opens the Transfers tab, as the one in the footer does. */
  headerOnPressCta?: () => void
  showFooterSeeAll?: boolean
  onSeeAllPress?: () => void
  emptyListMessage?: string
  /** Of the card. */
  customStyle?: StyleProp<ViewStyle>
  customHeaderContinerStyle?: StyleProp<ViewStyle>
}

const openTransfers = () => navigate(ROUTES.Transfers)

/** A card with a few transactions, and the way to all of them. */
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
