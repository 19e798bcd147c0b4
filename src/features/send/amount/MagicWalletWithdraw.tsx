import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PageLayout } from '@/ui/layout/PageLayout'
import { calcDesignSize } from '@/ui/tokens'
import { TopUpAmountInput } from './TopUpAmountInput'
import { useMagicWalletWithdraw } from './useMagicWalletWithdraw'

/** Height of the footer, which covers the end of the page. */
const FOOTER = 70

/** The page where the customer enters the amount and chooses the token to send. */
export function MagicWalletWithdraw() {
  const { headerTitle, withdrawState, setWithdrawState, ...screen } = useMagicWalletWithdraw()
  const { bottom } = useSafeAreaInsets()

  return (
    <PageLayout
      nonAnimatedHeaderTitle={headerTitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
    >
      <TopUpAmountInput
        invalidAmountMsg={screen.invalidAmountMsg}
        goToAssetList={screen.handleGoToAssetList}
        selectedAssets={withdrawState.asset}
        selectedAmount={withdrawState.amount}
        setSelectedAmount={setWithdrawState}
        selectedAssetBalance={screen.selectedTopUpAssetBalance}
      />
      <View style={{ height: bottom + calcDesignSize(FOOTER) }} />
    </PageLayout>
  )
}
