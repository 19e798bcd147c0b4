import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { QuoteCountDown } from '@/features/buy/review/QuoteCountDown'
import { ArrivalLine } from '@/features/buy/review/QuoteReview'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { HiddenPairing } from '@/features/external-wallets/paying/HiddenPairing'
import { LargeAmount } from '@/ui/labels/LargeAmount'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { TotalLine } from '@/ui/rows/TotalLine'
import { GoBack } from '@/ui/screens/GoBack'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { reviewedTopUp } from './reviewedTopUp'
import { useMagicWalletTopUpReview } from './useMagicWalletTopUpReview'

const isComplete = () =>
  !!useWalletStore.getState().getSelectedWallet() &&
  !!reviewedTopUp(useMagicWalletStore.getState().topUpState)

/** The review of a top-up from a linked wallet. */
export function MagicWalletTopUpReview() {
  const [canStart] = useState(isComplete)
  return canStart ? <Review /> : <GoBack />
}

function Review() {
  const review = useMagicWalletTopUpReview()
  const arrival = review.topUpState.paymentMethod?.etaDescription
  return (
    <>
      <PageLayout
        headerTitle={review.headerTitle}
        leftButtonProps={review.leftButtonProps}
        rightButtonProps={review.rightButtonProps}
        scrollEnabled
      >
        <View style={styles.body}>
          <View style={styles.headline}>
            {review.isQuoteLoading ? (
              <SkeletonPlaceholder styleProps={styles.skeleton} />
            ) : (
              <>
                <Text size={17} color={colors['grey-60']}>
                  You get
                </Text>
                <LargeAmount size={40} textAlign="center">
                  {review.amountText}
                </LargeAmount>
              </>
            )}
            {review.isBridgingRequired && (
              <QuoteCountDown countDown={review.countDown} isFetchingQuote={review.isFetchingQuote} />
            )}
          </View>
          <View>
            <ComponentContainerList
              list={review.list}
              footerChild={
                <TotalLine
                  label="Add"
                  value={review.addValue}
                  isLoading={review.isQuoteLoading}
                  onInformationPress={review.onAddInformationPress}
                />
              }
            />
          </View>
          <View>
            <ComponentContainerList list={review.selectedWalletList} />
          </View>
          {!!arrival && <ArrivalLine time={arrival} />}
        </View>
      </PageLayout>
      <HiddenPairing {...review.walletConnectProps} />
    </>
  )
}

const styles = StyleSheet.create({
  body: { gap: space('spacing_20'), marginTop: space('spacing_20') },
  headline: { gap: space('spacing_8'), alignItems: 'center' },
  skeleton: { width: calcDesignSize(200), height: calcDesignSize(72), borderRadius: calcDesignSize(20) },
})
