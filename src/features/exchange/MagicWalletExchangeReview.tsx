import { StyleSheet, View } from 'react-native'
import { useReviewOpening } from '@/features/wallet/review/useReviewOpening'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { CellItemContainer } from '@/ui/rows/CellItemContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { TotalLine } from '@/ui/rows/TotalLine'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize } from '@/ui/tokens'
import type { ExchangeReviewParams } from './screens'
import { useMagicWalletExchangeReview } from './useMagicWalletExchangeReview'

const hasRecords = ({ currentQuotes, selectedAssets }: Partial<ExchangeReviewParams>) =>
  isRecord(currentQuotes) && !!selectedAssets?.sourceAsset && !!selectedAssets.destinationAsset

/** The review of an exchange, where the customer confirms it. */
export function MagicWalletExchangeReview() {
  const opening = useReviewOpening(useRouteParams<'MAGIC_WALLET_EXCHANGE_REVIEW'>(), hasRecords)
  return opening ? <Review key={opening.id} /> : <GoBack />
}

function Review() {
  const review = useMagicWalletExchangeReview()
  return (
    <PageLayout
      headerTitle={review.headerTitle}
      leftButtonProps={review.leftButtonProps}
      rightButtonProps={review.rightButtonProps}
      scrollEnabled
    >
      <CellItemContainer labelName="Summary" {...titleOnly}>
        <ComponentContainerList
          customStyle={styles.card}
          list={review.depositInfoList}
          footerChild={
            <TotalLine
              label="Get"
              value={review.totalDeposited}
              onInformationPress={review.onInformationPressHandler}
            />
          }
        />
      </CellItemContainer>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: 0 },
  end: { height: calcDesignSize(86) },
})
