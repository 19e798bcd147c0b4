import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { QuoteCountDown } from '@/features/buy/review/QuoteCountDown'
import { ArrivalLine } from '@/features/buy/review/QuoteReview'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { HiddenPairing } from '@/features/external-wallets/paying/HiddenPairing'
import { PrimaryWallet } from '@/ui/labels/PrimaryWallet'
import { LargeAmount } from '@/ui/labels/LargeAmount'
import { WalletNetwork } from '@/ui/labels/WalletNetwork'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { TotalLine } from '@/ui/rows/TotalLine'
import { GoBack } from '@/ui/screens/GoBack'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { reviewedTopUp, type ReviewedTopUp } from './reviewedTopUp'
import { useMagicWalletTopUpReview } from './useMagicWalletTopUpReview'

/**
 * The review of a top-up from a linked wallet. It keeps the choices that were made before it opened, even if another
 * screen changes them.
 */
export function MagicWalletTopUpReview() {
  const topUpState = useMagicWalletStore.use.topUpState()
  const [isLinked] = useState(() => !!useWalletStore.getState().getSelectedWallet())
  const [topUp] = useState(() => reviewedTopUp(topUpState))
  return topUp && isLinked ? <Review topUp={topUp} /> : <GoBack />
}

function Review({ topUp }: { topUp: ReviewedTopUp }) {
  const review = useMagicWalletTopUpReview(topUp)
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
            {topUp.isBridgingRequired && (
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
            <ComponentContainerList
              list={[
                { label: 'From', valueChild: <PrimaryWallet hideArrow smallIcon onPress={() => {}} /> },
                { label: 'Network', valueChild: <WalletNetwork selectedAsset={topUp.token} /> },
              ]}
            />
          </View>
          {!!topUp.arrival && <ArrivalLine time={topUp.arrival} />}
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
