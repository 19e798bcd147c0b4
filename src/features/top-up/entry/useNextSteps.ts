import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore, type TopUpTarget } from '@/features/customer/wallet/walletStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import type { AvailableChain } from '@/services/user/chainApi'
import type { IconName } from '@/ui/primitives/Icon'
import { TOP_UP_FLOW } from '../topUpFlow'
import { tokensOnChains } from '../topUpTarget'

interface Choice {
  destination: MagicWalletAccount | null
  target?: TopUpTarget
  chains: readonly AvailableChain[]
  areBankDetailsReady: boolean
  hasLinkedWallets: boolean
}

interface NextStep {
  text: string
  icon: IconName
  go: () => void
}

/** The next step for each payment method. A method that is missing here cannot be used yet. */
export function useNextSteps(choice: Choice): Record<string, NextStep | undefined> {
  const { destination, target, chains, areBankDetailsReady, hasLinkedWallets } = choice
  const { isFeatureAllowed } = useKycGuard()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()

  const storeTarget = () =>
    setTopUpState('props', target && { supportedCryptoCurrencyAssetBasedOnFiat: target })

  function showBankDetails() {
    storeTarget()
    isFeatureAllowed({
      flagName: FEATURE_FLAGS.app_enable_buy_flow,
      callback: () =>
        navigate(ROUTES.TransferFromBank, {
          selectedAssets: { fiat: destination?.asset },
          flow: TOP_UP_FLOW,
        }),
    })
  }

  function chooseAmount() {
    storeTarget()
    navigate(ROUTES.MAGIC_WALLET_TOPUP_AMOUNT, { flow: 'SEPA' })
  }

  function pickLinkedToken() {
    storeTarget()
    navigate(ROUTES.MAGIC_WALLET_TOPUP_PICK_TOKEN, { flow: 'CRYPTO_TRANSFER' })
  }

  function linkWallet() {
    // After the linking, the page with the tokens opens. It offers the tokens that can top up this account.
    storeTarget()
    navigate(ROUTES.MAGIC_WALLET_INTRO, { connectExternalWalletEnabled: true, isTopUpFlow: true })
  }

  function pickOwnToken() {
    const account = balances.accountBalances.find(
      ({ accountName }) => accountName === destination?.asset.symbol,
    )
    const tokens = tokensOnChains(account, chains)
    const [only, ...others] = tokens ?? []
    if (only && others.length === 0) {
      setTopUpState('sourceToken', only)
      navigate(ROUTES.MAGIC_WALLET_TOPUP_MANUAL_TRANSFER, { isBridge: false })
    } else {
      navigate(ROUTES.MAGIC_WALLET_TOPUP_PICK_TOKEN, { list: tokens, flow: 'CEX_TRANSFER' })
    }
  }

  return {
    SEPA: areBankDetailsReady
      ? { text: 'See bank details', icon: 'landmark', go: showBankDetails }
      : { text: 'Choose amount', icon: 'coins', go: chooseAmount },
    CRYPTO_TRANSFER: hasLinkedWallets
      ? { text: 'Pick the token', icon: 'arrow-right', go: pickLinkedToken }
      : { text: 'Link wallet', icon: 'link', go: linkWallet },
    CEX_TRANSFER: { text: 'Pick the token', icon: 'arrow-right', go: pickOwnToken },
  }
}
