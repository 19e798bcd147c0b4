import { StyleSheet, View } from 'react-native'
import { limitMessage } from '@/ui/inputs/amountEntry'
import { QuoteInputs } from '@/ui/inputs/QuoteInputs'
import { PageLayout } from '@/ui/layout/PageLayout'
import { space } from '@/ui/tokens'
import { useMagicWalletWithdrawAmount } from './useMagicWalletWithdrawAmount'

/** Nothing is quoted: what is sent arrives. */
const noQuote = () => {}

/** How much a chosen recipient gets, and from which balance. */
export function MagicWalletWithdrawAmount() {
  const screen = useMagicWalletWithdrawAmount()
  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      subtitle={screen.subtitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
      hideFooterBackground
    >
      <View style={styles.card}>
        <QuoteInputs
          type="sourceAsset"
          selectedAssetBalance={screen.selectedAssetBalance}
          selectedAssets={screen.selectedAssets}
          selectedAmount={screen.selectedAmount}
          setSelectedAmount={screen.setSelectedAmount}
          handleFetchQuote={noQuote}
          showInvalidInput={screen.showInvalidInput}
          invalidAmountMsg={screen.invalidAmount ? limitMessage(screen.invalidAmount) : undefined}
          goToAssetList={screen.goToAssetList}
        />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ card: { marginTop: space('spacing_24') } })
