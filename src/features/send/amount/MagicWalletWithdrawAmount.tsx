import { StyleSheet, View } from 'react-native'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { limitMessage } from '@/ui/inputs/amountEntry'
import { QuoteInputs } from '@/ui/inputs/QuoteInputs'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { space } from '@/ui/tokens'
import { useMagicWalletWithdrawAmount } from './useMagicWalletWithdrawAmount'

/** No price is requested, because the recipient gets exactly what is sent. */
const noQuote = () => {}

/**
 * The page where the customer enters the amount for a chosen recipient. A link has no recipient, so the page closes.
 */
export function MagicWalletWithdrawAmount() {
  const { phoneBookRecipient, cryptoWalletRecipient } = useRouteParams<'MAGIC_WALLET_WITHDRAW_AMOUNT'>()
  return isRecord(phoneBookRecipient) || isRecord(cryptoWalletRecipient) ? <Amount /> : <GoBack />
}

function Amount() {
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
          exactBalance={screen.exactBalance}
          selectedAssets={screen.selectedAssets}
          selectedAmount={screen.selectedAmount}
          setSelectedAmount={screen.setSelectedAmount}
          handleFetchQuote={noQuote}
          showInvalidInput={screen.showInvalidInput}
          invalidAmountMsg={screen.invalidAmount ? limitMessage(screen.invalidAmount) : undefined}
          goToAssetList={screen.goToAssetList}
          isLoading={!screen.areBalancesLoaded}
          isBalanceLoading={!screen.areBalancesLoaded}
        />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ card: { marginTop: space('spacing_24') } })
