import { useEffect, useEffectEvent, useState } from 'react'
import { links } from '@/platform/links'
import { settings } from '@/platform/settings'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { USER_STATUS_ENUM } from '@/services/user/userApi'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { useSubscribedProductsAndCounterApi } from '../waitlist/waitlistApi'
import { useGate } from './useGate'

export function useWhiteList() {
  const { userStatus } = useRouteParams<'WhiteList'>()
  const [isLetIn, setIsLetIn] = useState(false)
  // Worked out on every render, because a link can change `userStatus` while this page is open.
  const whiteList = isLetIn || userStatus === USER_STATUS_ENUM.USER_STATUS_ACTIVE
  const [showEnterReferralCode, setShowEnterReferralCode] = useState(false)
  const [referralCode, setReferralCode] = useState('')
  const [isEntering, setIsEntering] = useState(false)
  const gate = useGate(() => setIsLetIn(true))
  const waiting = useSubscribedProductsAndCounterApi()

  const requestPosition = useEffectEvent(() => {
    if (!whiteList) waiting.getSubscribedProductsAndCounter({})
  })
  useEffect(() => requestPosition(), [])

  /** A link can claim that the account was let in, so the backend is asked again. */
  async function connectWallet() {
    setIsEntering(true)
    if (await gate.isLetIn()) gate.enter()
    setIsEntering(false)
  }
  const mainButtonProps: PageLayoutButtonProps = {
    text: 'Connect wallet',
    type: 'primary',
    rightIcon: buttonIcon('arrow-right'),
    isLoading: isEntering,
    onPress: () => void connectWallet(),
  }

  return {
    whiteList,
    headerTitle: whiteList ? undefined : 'We’re in open beta',
    mainButtonProps: whiteList ? mainButtonProps : undefined,
    counterValue: waiting.data.counter,
    isLoading: waiting.isLoading,
    onXPress: () => void links.open(settings.X_PROFILE_PAGE).catch(() => undefined),
    showEnterReferralCode,
    setShowEnterReferralCode,
    referralCode,
    setReferralCode,
    redeemCode: gate.redeemCode,
    isClaimingZorviPass: gate.isRedeeming,
  }
}
