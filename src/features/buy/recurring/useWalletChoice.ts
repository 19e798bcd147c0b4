import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useBeforeRemove } from '@/services/navigation/useBeforeRemove'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { autoBuyWalletOf, useAutobuyStore, type AutoBuyWallet } from './autoBuy'

/**
 * The wallet of a recurring buy while it is being chosen. The page opens on the linked wallet that is selected
 * elsewhere, until somebody taps another one. Whoever goes back finds the choice that was there before.
 */
export function useWalletChoice() {
  const [former] = useState(() => useAutobuyStore.getState().autobuySelectedWallet)
  const choose = useAutobuyStore.use.setAutobuySelectedWallet()
  const chosen = useAutobuyStore.use.autobuySelectedWallet()
  const linked = useWalletStore(state => state.getSelectedWallet())
  const isTapped = useRef(false)
  const { isInFront } = useScreenNavigation()

  // What is reviewed further on keeps its wallet, also when that one is unlinked on another device.
  const follow = () => {
    if (!isTapped.current && isInFront()) choose(autoBuyWalletOf(linked))
  }
  const followSelected = useEffectEvent(follow)
  // Before anything is drawn, or the former choice would show for a moment.
  useLayoutEffect(() => followSelected(), [linked?.address])
  useOnFocus(follow)

  useBeforeRemove(({ type, routeName }) => {
    // To what was saved, or to the token picker that lies below: both go on with the choice.
    const goesOn = type === 'RESET' || routeName === ROUTES.AutoBuySelectAsset
    if (!goesOn) choose(former)
  })

  return {
    chosen,
    tap(wallet: Partial<AutoBuyWallet>) {
      isTapped.current = true
      choose(autoBuyWalletOf(wallet))
    },
  }
}
