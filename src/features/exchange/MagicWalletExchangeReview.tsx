import { StyleSheet, View } from 'react-native'
import { useReviewOpening } from '@/features/wallet/review/useReviewOpening'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { CellItemContainer } from '@/ui/rows/CellItemContainer'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { DashedLine } from '@/ui/rows/DashedLine'
import { Information } from '@/ui/rows/Information'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { ExchangeReviewParams } from './screens'
import { useMagicWalletExchangeReview } from './useMagicWalletExchangeReview'

const hasRecords = ({ currentQuotes, selectedAssets }: Partial<ExchangeReviewParams>) =>
  typeof currentQuotes === 'object' && !!selectedAssets?.sourceAsset && !!selectedAssets.destinationAsset

/** The last look at an exchange, and its confirmation. */
export function MagicWalletExchangeReview() {
  const opening = useReviewOpening(useRouteParams<'MAGIC_WALLET_EXCHANGE_REVIEW'>(), hasRecords)
  return opening ? <Review key={opening.id} {...(opening.params as ExchangeReviewParams)} /> : <GoBack />
}

function Review(params: ExchangeReviewParams) {
  const review = useMagicWalletExchangeReview(params)
  return (
    <PageLayout
      headerTitle={review.headerTitle}
      leftButtonProps={review.leftButtonProps}
      rightButtonProps={review.rightButtonProps}
      scrollEnabled
    >
      <CellItemContainer labelName="Summary" rightButtonLabel=" " onPressRightButton={() => undefined}>
        <ComponentContainerList
          customStyle={styles.card}
          list={review.depositInfoList}
          footerChild={
            <>
              <DashedLine />
              <View style={styles.total}>
                <View style={styles.label}>
                  <Text size={17} color={colors['grey-60']}>
                    Get
                  </Text>
                  <Information onPress={review.onInformationPressHandler} />
                </View>
                <Text size={17} weight="semi-bold" testID="exchange-total">
                  {review.totalDeposited}
                </Text>
              </View>
            </>
          }
        />
      </CellItemContainer>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: 0 },
  total: { flexDirection: 'row', justifyContent: 'space-between', marginTop: calcDesignSize(16) },
  label: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  end: { height: calcDesignSize(86) },
})
