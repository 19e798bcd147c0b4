import { StyleSheet, View } from 'react-native'
import { LargeAmount } from '@/ui/labels/LargeAmount'
import { useReviewOpening } from '@/features/wallet/review/useReviewOpening'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { PhoneBookRecipientListItem } from '../recipients/PhoneBookRecipientListItem'
import type { ReviewParams } from './transfer'
import { useMagicWalletWithdrawReview } from './useMagicWalletWithdrawReview'

/** The steps before the review always set the account, even if only to an empty value. */
const hasTransfer = ({ accountCurrency }: ReviewParams) => accountCurrency !== undefined

/**
 * The review of a transfer and its recipient. A link has no transfer to review, and would otherwise offer the last one
 * again.
 */
export function MagicWalletWithdrawReview() {
  const opening = useReviewOpening(useRouteParams<'MAGIC_WALLET_WITHDRAW_REVIEW'>(), hasTransfer)
  return opening ? <Review key={opening.id} /> : <GoBack />
}

function Review() {
  const screen = useMagicWalletWithdrawReview()
  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
      disableInputAccessoryView={screen.isVisibleWithComponent}
      scrollEnabled
    >
      <View style={styles.cards}>
        <View>
          <Text size={17} color={colors['grey-60']}>
            Sending
          </Text>
          <LargeAmount size={40}>{screen.sendingValue}</LargeAmount>
        </View>
        <ComponentContainerList list={screen.feesList} />
        <ComponentContainerList list={screen.fromList} />
        {screen.phoneBookRecipient ? (
          <ComponentContainer customStyle={styles.person}>
            <Text size={17} color={colors['grey-60']}>
              To
            </Text>
            <View style={styles.personRow}>
              <PhoneBookRecipientListItem phoneBookRecipient={screen.phoneBookRecipient} disabled />
            </View>
          </ComponentContainer>
        ) : (
          <ComponentContainerList list={screen.networkList} />
        )}
        <ComponentContainer customStyle={styles.note}>
          <View style={styles.noteTitle}>
            <Text size={17} color={colors['grey-60']}>
              Note
            </Text>
            <Text size={17} color={colors['blue-50']} onPress={screen.onEditNotePress} role="button">
              Edit
            </Text>
          </View>
          {!!screen.transferNote && <Text size={17}>{screen.transferNote}</Text>}
        </ComponentContainer>
        <ComponentContainerList list={screen.etaList} />
      </View>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  cards: { gap: space('spacing_8') },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space('spacing_16'),
    marginTop: 0,
  },
  personRow: { flexShrink: 1 },
  note: { gap: space('spacing_4'), marginTop: 0 },
  noteTitle: { flexDirection: 'row', justifyContent: 'space-between' },
  // Space below the last card, so that the footer doesn't cover it.
  end: { height: calcDesignSize(70) },
})
