import { useState } from 'react'
import { Dapp, useGetYieldPoolPerformanceApi } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { DepositedInfoModalContent } from '@/features/transaction-details/vault/DepositedInfoModalContent'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { isStablecoin } from '@/ui/format/currencies'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import type { InfromationModalContent } from '@/ui/modals/InfromationModal'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { VolatilityFlag, type EstimatedAsset } from '../estimateApi'
import { poolCurrency } from '../poolCurrency'
import FooterErrorAlert from './FooterErrorAlert'
import { PriceDifferenceSheet } from './PriceDifferenceSheet'
import { useVaultOperation } from './useVaultOperation'
import { operationOf, summaryRows, totalOf, worthOf } from './vaultOperation'
import { VolatileWarningContent } from './VolatileWarningContent'

const compared = (asset?: EstimatedAsset) => ({
  symbol: asset?.displayedSymbol || asset?.symbol,
  logoUrl: asset?.logoUrl,
  rgbColor: asset?.rgbColor ?? '',
})

export function useMagicWalletEarnDepositReview() {
  const params = useRouteParams<'MAGIC_WALLET_EARN_DEPOSIT_REVIEW'>()
  // Read once, so that the customer confirms what they see, even if a link has replaced the parameters or has opened
  // another pool above this page.
  const [{ estimatedData = {}, flow }] = useState(params)
  const [{ pool, asset }] = useState(() => useMagicWalletStore.getState().earnState)
  const operation = operationOf(estimatedData, flow)
  const { isWithdrawFlow, paid, received } = operation
  const walletAsset = isWithdrawFlow ? received.asset : paid.asset
  const account = useMagicWalletStore(state => state.getMagicWalletAccountBasedOnAsset(walletAsset?.id ?? ''))
  const showModalWithComponent = useBottomSheetModal.use.showModalWithComponent()
  const [showInfromationModal, setShowInfromationModal] = useState<InfromationModalContent>()
  const [hasConfirmed, setHasConfirmed] = useState(false)
  const { isInFront } = useScreenNavigation()

  const isStableAsset = isStablecoin(asset?.symbol)
  const isToken = pool?.dapp === Dapp.LIDO
  const currency = poolCurrency(pool)
  const poolId = pool?.id ?? ''

  const { confirm, isBusy } = useVaultOperation({
    body: { poolId, amount: Number(paid.amount), assetId: paid.asset?.id ?? '' },
    isWithdrawFlow,
    // The wallet may not hold the asset that the pool pays out.
    accountName: account?.accountName ?? currency,
    apy: pool?.apy ?? '0',
  })

  // The savings pages share these rates. Once the customer has confirmed, an error about the rates must not hide the
  // messages about the payment.
  useGetYieldPoolPerformanceApi({
    enabled: !!poolId,
    params: { poolId },
    onErrorHandler: error => !hasConfirmed && isInFront() && showError(error),
  })

  const showPriceDifferenceModal = () =>
    showModalWithComponent(
      <PriceDifferenceSheet isWithdrawFlow={isWithdrawFlow} symbol={paid.asset?.symbol ?? ''} />,
    )
  const explainTotal = () =>
    setShowInfromationModal({
      title: `How can the "${isWithdrawFlow ? 'withdraw' : 'pay'}" and "deposited" amounts be different?`,
      customContent: <DepositedInfoModalContent isWithdrawFlow={isWithdrawFlow} />,
    })

  const headerTitle = isWithdrawFlow ? 'Review withdrawal' : 'Review deposit'
  const volatileTitle = isWithdrawFlow ? 'Volatile withdraw' : 'Volatile deposit'
  const rightButtonProps: PageLayoutButtonProps = {
    text: `${isWithdrawFlow ? 'Withdraw' : 'Deposit'} ${currency}`,
    rightIcon: buttonIcon('check'),
    isPayment: true,
    isLoading: isBusy,
    onPress() {
      setHasConfirmed(true)
      confirm()
    },
    testID: 'earn-deposit-review-primary-button',
  }

  return {
    headerTitle,
    leftButtonProps: backButton,
    rightButtonProps,
    depositInfoList: summaryRows(operation, isStableAsset, account),
    totalDeposited: totalOf(operation),
    totalDepositedSubValue: isStableAsset ? undefined : worthOf(operation),
    badgeValue: `${pool?.apy ?? '0'}% AER`,
    onTotalInformationPress: isToken ? showPriceDifferenceModal : explainTotal,
    isWithdrawFlow,
    isToken,
    currency,
    provider: pool?.dappName ?? '',
    showInfromationModal,
    setShowInfromationModal,
    showPriceDifferenceModal,
    volatileMessage: estimatedData.volatilityFlag === VolatilityFlag.HIGH && (
      <FooterErrorAlert
        title={volatileTitle}
        modalContent={
          <VolatileWarningContent
            headerTitle={volatileTitle}
            currentQuotes={{
              amountIn: paid.amount,
              amountOut: received.amount,
              usdValueDiff: estimatedData.usdValueDiff,
            }}
            selectedAssets={{
              sourceAsset: compared(paid.asset),
              destinationAsset: compared(received.asset),
            }}
          />
        }
      />
    ),
  }
}
