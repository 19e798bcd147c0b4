import { StyleSheet, View } from 'react-native'
import { useReviewOpening } from '@/features/wallet/review/useReviewOpening'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { formatCryptoFraction, formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { TotalLine } from '@/ui/rows/TotalLine'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { TradedAmounts } from './TradedAmounts'
import { useMagicWalletTradingReview, type TradingReviewParams } from './useMagicWalletTradingReview'

const hasRecords = ({ currentQuotes, payload, quotesAssets, selectedAssets }: Partial<TradingReviewParams>) =>
  [currentQuotes, payload, quotesAssets].every(isRecord) &&
  !!selectedAssets?.sourceAsset?.id &&
  !!selectedAssets.destinationAsset?.id

/** The review of a trade, with the button that confirms it. */
export function MagicWalletTradingReview() {
  const opening = useReviewOpening(useRouteParams<'MAGIC_WALLET_TRADING_REVIEW'>(), hasRecords)
  return opening ? <Review key={opening.id} /> : <GoBack />
}

function Review() {
  const review = useMagicWalletTradingReview()
  const { currentQuotes, isQuoteLoading } = review
  return (
    <PageLayout
      headerTitle={review.headerTitle}
      leftButtonProps={review.leftButtonProps}
      rightButtonProps={review.rightButtonProps}
      contextualNavInfo={review.warning}
      scrollEnabled
    >
      <ComponentContainer labelName="Summary" {...titleOnly}>
        <TradedAmounts
          selectedAssets={review.selectedAssets}
          paid={formatCryptoFraction(currentQuotes.amountIn)}
          received={formatFractionBasedOnDecimals(currentQuotes.amountOut)}
          isRefreshing={isQuoteLoading}
        />
      </ComponentContainer>
      <ComponentContainerList
        customStyle={styles.list}
        list={review.depositInfoList}
        footerChild={
          <TotalLine
            label="Get"
            value={review.totalDeposited}
            onInformationPress={review.showGetContent}
            isRefreshing={isQuoteLoading}
          />
        }
      />
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  list: { marginTop: space('spacing_12') },
  end: { height: calcDesignSize(86) },
})
