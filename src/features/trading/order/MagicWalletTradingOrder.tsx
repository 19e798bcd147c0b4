import { useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { RateLine } from '@/features/buy/quotes/RateLine'
import { magicWalletExchangeStyles as styles } from '@/features/exchange/MagicWalletExchange.styles'
import { ExchangeEurToUsdCTA, ExchangeUsdaToUsdcCTA, TopupCTA } from '@/features/exchange/MoneyPrompts'
import { limitMessage } from '@/ui/inputs/amountEntry'
import { readQuotedAmounts } from '@/ui/inputs/quoteAmount'
import { QuoteInputs } from '@/ui/inputs/QuoteInputs'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { PageLayout } from '@/ui/layout/PageLayout'
import { INFROMATION_MODAL_TYPE } from '@/ui/modals/explanations'
import { InfromationModal } from '@/ui/modals/InfromationModal'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { useTradingStore } from '../tradingStore'
import { useMagicWalletTradingOrder } from './useMagicWalletTradingOrder'

const PROMPTS = {
  topup: TopupCTA,
  exchangeEurToUsd: ExchangeEurToUsdCTA,
  exchangeUsdaToUsdc: ExchangeUsdaToUsdcCTA,
}

const currentSelection = () => useTradingStore.getState().tradingState

/**
 * Buys or sells the asset that was selected last. The page keeps that asset until it is opened again. This can happen
 * while it is open, from the page of another asset on top of it.
 */
export function MagicWalletTradingOrder() {
  const { params } = useRoute()
  const [opening, setOpening] = useState(() => ({ params, ...currentSelection() }))
  if (params !== opening.params) setOpening({ params, ...currentSelection() })
  const { asset, side } = opening
  if (!asset) return <GoBack />
  return <OrderEntry key={`${asset.id} ${side}`} />
}

function OrderEntry() {
  const screen = useMagicWalletTradingOrder()
  const { invalidAmount, prompt, currentQuotes, quotesAssets, isBuyOrder } = screen
  const [isRateExplained, setIsRateExplained] = useState(false)
  const Prompt = prompt && PROMPTS[prompt]
  const card = {
    selectedAssets: screen.selectedAssets,
    selectedAmount: readQuotedAmounts(screen.selectedAmount),
    setSelectedAmount: screen.setSelectedAmount,
    handleFetchQuote: screen.handleFetchQuote,
    goToAssetList: screen.handleGoToAssetList,
    showCustomLoader: screen.showCustomLoader,
    onInputFocus: screen.onInputFocus,
    onInputBlur: screen.onInputBlur,
  }
  return (
    <>
      <PageLayout
        headerTitle={screen.headerTitle}
        leftButtonProps={screen.leftButtonProps}
        rightButtonProps={screen.rightButtonProps}
        scrollEnabled
      >
        <View style={styles.cards}>
          <QuoteInputs
            {...card}
            type="sourceAsset"
            isLoading={isBuyOrder && screen.availableTradingAssetsIsLoading}
            disablePress={!isBuyOrder}
            hideMaxButton={!screen.selectedAssetBalance}
            selectedAssetBalance={screen.selectedAssetBalance}
            exactBalance={screen.exactBalance}
            isMaxExact={!screen.paysMoney}
            showInvalidInput={invalidAmount ? 'sourceAsset' : ''}
            invalidAmountMsg={invalidAmount ? limitMessage(invalidAmount) : undefined}
          />
          <QuoteInputs
            {...card}
            type="destinationAsset"
            isLoading={!isBuyOrder && screen.availableTradingAssetsIsLoading}
            disablePress={isBuyOrder}
            hideMaxButton
            showIcon
          />
          {Prompt && <Prompt />}
          {currentQuotes && (
            <ComponentContainer customStyle={styles.rate}>
              <RateLine
                of={getTradingAssetSymbol(quotesAssets.baseAsset)}
                rate={`${currentQuotes.rate ?? 0} ${getTradingAssetSymbol(quotesAssets.quoteAsset)}`}
                onInformationPress={() => setIsRateExplained(true)}
              />
            </ComponentContainer>
          )}
        </View>
        <View style={styles.end} />
      </PageLayout>
      {isRateExplained && (
        <InfromationModal
          showInfromationModal={INFROMATION_MODAL_TYPE.zorviMarketExchangeRate}
          handleDismissModal={() => setIsRateExplained(false)}
        />
      )}
    </>
  )
}
