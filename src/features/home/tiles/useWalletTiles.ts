import { useCardOnboardingStore } from '@/features/cards/cardOnboardingStore'
import { useUserCardsApi } from '@/features/cards/cardsApi'
import { useGetYieldPoolsApi } from '@/features/earn/poolsApi'
import { KYC_FLOW_ENUMS } from '@/features/kyc/kycModel'
import { useKycStore } from '@/features/kyc/kycStore'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { WaitListProductStatusEnum } from '@/features/rewards/waitlist/waitlistFlows'
import { useTradingStore } from '@/features/trading/tradingStore'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { showError } from '@/services/messageSheet/showError'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'
import { showComingSoon } from '../balance/ComingSoon'
import type { ActionTile } from './actionTile'
import { cashbackRoute } from './cashbackRoute'
import { tileIcon } from './tileIcon'

const { cardsStoriesViewed, hasMagicWalletTradingPositions } = LOCAL_STORAGE_KEYS.insecure

const isStored = (key: string) => Boolean(secureStorage.get(key))

function openTrading() {
  const { tradingPositions } = useTradingStore.getState().tradingState
  const hasPositions = Object.keys(tradingPositions?.positions ?? {}).length > 0
  navigate(
    hasPositions || isStored(hasMagicWalletTradingPositions)
      ? ROUTES.MAGIC_WALLET_TRADING_POSITIONS
      : ROUTES.MAGIC_WALLET_TRADING,
  )
}

/** The best rate among the pools, "0" without one. The pools come ordered by it. */
function useBestRate() {
  const { data: pools, refetch } = useGetYieldPoolsApi({ enabled: false, onErrorHandler: showError })
  useOnFocus(() => void refetch())
  const best = pools[0]?.apy
  return Number(best) >= 0 ? best : '0'
}

function useOpenCashback() {
  const cards = useUserCardsApi({ enabled: false })
  const { isCardFeatureAllowed } = useKycGuard()
  const kyc = useKycStore.use.userKycInfo()
  const cardStatus = useCardOnboardingStore.use.cardOnboardingStatus()

  return () => {
    const known =
      cards.isError && !cards.data.length ? 'failed' : cards.isFetched ? cards.data.length : undefined
    const route = cashbackRoute({
      cards: known,
      isCardFeatureAllowed,
      kyc,
      cardStatus,
      hasSeenStories: isStored(cardsStoriesViewed),
    })
    if (route === ROUTES.KYC_EXPLANATION) navigate(route, { flow: KYC_FLOW_ENUMS.WEB3_CARD })
    else if (route) navigate(route)
  }
}

/** The tiles of the app's own wallet. */
export function useWalletTiles(): ActionTile[] {
  const { isEnabled } = useFeatureFlags()
  const { cashbackInfo } = useMagicWalletStore.use.magicWalletCashback()
  const bestRate = useBestRate()
  const openCashback = useOpenCashback()

  const tile = (
    isLive: boolean,
    open: () => void,
    texts: Pick<ActionTile, 'title' | 'subtitle' | 'icon'>,
  ) => ({
    ...texts,
    onPress: isLive ? open : showComingSoon,
    status: isLive ? WaitListProductStatusEnum.LIVE : WaitListProductStatusEnum.SOON,
  })
  const openSend = () =>
    navigate(
      isEnabled(FEATURE_FLAGS.app_enable_p2p_send_flow, '1.16.1')
        ? ROUTES.MAGIC_WALLET_WITHDRAW_CHOOSE_RECIPIENT
        : ROUTES.MAGIC_WALLET_WITHDRAW,
    )

  return [
    tile(isEnabled(FEATURE_FLAGS.app_enable_trading), openTrading, {
      title: 'Trade',
      subtitle: 'With 0 fees',
      icon: tileIcon('trending-up'),
    }),
    tile(isEnabled(FEATURE_FLAGS.app_enable_magic_wallet_withdraw), openSend, {
      title: 'Send',
      subtitle: 'To any wallet or bank account',
      icon: tileIcon('send'),
    }),
    tile(isEnabled(FEATURE_FLAGS.app_enable_earn_flow, '1.7.1'), () => navigate(ROUTES.MAGIC_WALLET_EARN), {
      title: 'Savings',
      subtitle: `Up to ${bestRate}% returns`,
      icon: tileIcon('piggy-bank'),
    }),
    tile(isEnabled(FEATURE_FLAGS.app_enable_cashback_flow, '1.7.1'), openCashback, {
      title: `${cashbackInfo?.percentage ?? '0'}% Cashback`,
      subtitle: 'On all eligible card payments',
      icon: tileIcon('percent'),
    }),
  ]
}
