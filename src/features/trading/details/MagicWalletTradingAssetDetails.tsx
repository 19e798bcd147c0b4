import { StyleSheet, View } from 'react-native'
import { useChartTouch } from '@/ui/charts/chartTouch'
import { Logo } from '@/ui/images/Logo'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useTradingStore } from '../tradingStore'
import { About } from './About'
import { MarketStats } from './MarketStats'
import { OrderButtons } from './OrderButtons'
import { Price } from './Price'
import { TradingChart } from './TradingChart'
import { useMagicWalletTradingAssetDetails } from './useMagicWalletTradingAssetDetails'

/** The page of the selected asset: its price, the customer's balance, its market figures and its links. */
export function MagicWalletTradingAssetDetails() {
  const { asset } = useTradingStore.use.tradingState()
  return asset ? <AssetDetails key={asset.id} /> : <GoBack />
}

function AssetDetails() {
  const details = useMagicWalletTradingAssetDetails()
  const { asset, dataList, positionProps } = details
  const touch = useChartTouch()

  return (
    <PageLayout
      scrollEnabled
      headerTitle={details.headerTitle}
      subtitleChildren={
        <View style={styles.chain}>
          <Logo uri={asset.chainLogoUrl} size={20} />
          <Text size={17} color={colors['grey-70']}>
            {asset.chainName}
          </Text>
        </View>
      }
      leftButtonProps={details.leftButtonProps}
      customBottomButtons={<OrderButtons onSell={details.sell} onBuy={details.buy} />}
    >
      <Price dataList={dataList} selectedOption={details.shownOption} touch={touch} />
      <TradingChart
        dataList={dataList}
        xDomain={details.xDomain}
        selectedOption={details.selectedOption}
        setSelectedOption={details.setSelectedOption}
        touch={touch}
      />
      {positionProps && (
        <ComponentContainer
          labelName="Balance"
          {...titleOnly}
          containerCustomStyle={styles.heading}
          handleBorderAndSpacing
        >
          <CellItem {...positionProps} index={0} length={1} hideArrow handleBorderAndSpacing />
        </ComponentContainer>
      )}
      <MarketStats marketStatsList={details.marketStatsList} />
      <About
        aboutList={details.aboutList}
        aboutDetailsList={details.aboutDetailsList}
        description={asset.description}
      />
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  chain: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  heading: { marginTop: calcDesignSize(24) },
  end: { height: calcDesignSize(44) },
})
