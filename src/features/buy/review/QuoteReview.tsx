import { StyleSheet, View } from 'react-native'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { LargeAmount } from '@/ui/labels/LargeAmount'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { TotalLine } from '@/ui/rows/TotalLine'
import { colors, space } from '@/ui/tokens'
import { ChainEtaMap } from './arrivalTimes'
import { ActualAmountMayDifferModal } from '../FeeModals'
import { QuoteCountDown, type QuoteCountDownProps } from './QuoteCountDown'

interface QuoteReviewProps extends QuoteCountDownProps {
  /** The amount that the customer gets, in large type. */
  amount: string
  list: readonly ContainerListRow[]
  /** The same amount again, below the rows, with a note that it can still change. */
  total: { label: string; value: string }
}

/** The review of a purchase or a sale, at the current price. */
export const QuoteReview = ({ amount, countDown, isFetchingQuote, list, total }: QuoteReviewProps) => (
  <>
    <View style={styles.headline}>
      <Text size={17} color={colors['grey-60']}>
        You get
      </Text>
      <LargeAmount size={40}>{amount}</LargeAmount>
      <QuoteCountDown countDown={countDown} isFetchingQuote={isFetchingQuote} />
    </View>
    <View>
      <ComponentContainerList
        list={list}
        footerChild={
          <TotalLine
            {...total}
            isLoading={isFetchingQuote}
            onInformationPress={() =>
              useBottomSheetModal.getState().showModalWithComponent(<ActualAmountMayDifferModal />)
            }
          />
        }
      />
    </View>
  </>
)

/** When the bought or sold assets arrive. This depends on the coin's chain. */
export function EstimatedArrival({ chainId }: { chainId?: number }) {
  const { data: chains } = useGetAvailableChains()
  const chain = chains.find(({ id }) => id === chainId)
  return <ArrivalLine time={`Less than ${ChainEtaMap[chain?.chainName ?? ''] ?? ChainEtaMap.Default}`} />
}

export const ArrivalLine = ({ time }: { time?: string }) => (
  <View style={styles.arrival}>
    <Text size={17} color={colors['grey-60']}>
      Estimated arrival
    </Text>
    <Text size={17} weight="medium">
      {time}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  headline: { gap: space('spacing_8'), alignItems: 'flex-start' },
  arrival: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: space('spacing_16'),
  },
})
