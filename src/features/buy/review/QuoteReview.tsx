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
  /** What the customer gets, in large type. */
  sum: string
  list: readonly ContainerListRow[]
  /** The same sum once more, under the rows: it can still change. */
  total: { label: string; value: string }
}

/** A purchase or a sale at the price of the moment. */
export const QuoteReview = ({ sum, countDown, isFetchingQuote, list, total }: QuoteReviewProps) => (
  <>
    <View style={styles.headline}>
      <Text size={17} color={colors['grey-60']}>
        You get
      </Text>
      <LargeAmount size={40}>{sum}</LargeAmount>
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

/** When what was bought or sold is there, by the chain of the coin. */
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
