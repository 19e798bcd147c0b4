import { useWalletStore } from '@/features/external-wallets/walletStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { WaitListFlowsEnum, WaitListProductStatusEnum } from '@/features/rewards/waitlist/waitlistFlows'
import { SELL_FLOW_ENUM } from '@/features/sell/sellFlow'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import type { ActionTile } from './actionTile'
import { tileIcon } from './tileIcon'

const { LIVE, SOON } = WaitListProductStatusEnum

/** The tiles of the linked wallets. One whose flag is off leads to the waitlist of its flow. */
export function useLinkedWalletTiles(): ActionTile[] {
  const { isEnabled } = useFeatureFlags()
  const { isFeatureAllowed } = useKycGuard()
  const hasWallets = Boolean(useWalletStore.use.userWallets()?.length)

  const openSale = (flagName: string, flow: SELL_FLOW_ENUM) => () =>
    hasWallets
      ? isFeatureAllowed({ flagName, callback: () => navigate(ROUTES.SellCrypto, { flow }) })
      : navigate(ROUTES.MAGIC_WALLET_INTRO, { connectExternalWalletEnabled: true })

  const canCashOut = isEnabled(FEATURE_FLAGS.app_enable_sell_flow)
  const canPay = isEnabled(FEATURE_FLAGS.app_enable_send_flow)

  return [
    {
      title: 'Cash out',
      subtitle: 'To your bank account',
      icon: tileIcon('banknote-arrow-down'),
      flow: WaitListFlowsEnum.CASH_OUT,
      status: canCashOut ? LIVE : SOON,
      onPress: canCashOut ? openSale(FEATURE_FLAGS.app_enable_sell_flow, SELL_FLOW_ENUM.CASH_OUT) : undefined,
    },
    {
      title: 'Buy crypto',
      subtitle: '0% fees',
      icon: tileIcon('shopping-cart'),
      flow: WaitListFlowsEnum.BUY_CRYPTO,
      status: LIVE,
      onPress: () =>
        isFeatureAllowed({
          flagName: FEATURE_FLAGS.app_enable_buy_flow,
          callback: () => navigate(ROUTES.BuyCrypto),
        }),
    },
    {
      title: 'Bridge',
      subtitle: 'Any token to any chain',
      icon: tileIcon('waypoints'),
      flow: WaitListFlowsEnum.BANK_TRANSFER,
      status: SOON,
    },
    {
      title: 'Pay anyone',
      subtitle: 'Via whatsapp or bank transfer',
      icon: tileIcon('users'),
      flow: WaitListFlowsEnum.PAY_ANYONE,
      status: canPay ? LIVE : SOON,
      onPress: canPay ? openSale(FEATURE_FLAGS.app_enable_buy_flow, SELL_FLOW_ENUM.SEND_BANK) : undefined,
    },
  ]
}
