import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useBeforeRemove } from '@/services/navigation/useBeforeRemove'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { autoBuyWalletOf, useAutobuyStore, type AutoBuyWallet } from './autoBuy'

/**
 * The wallet of a recurring buy while the customer is choosing it. The page starts with the linked wallet that is
 * selected in the rest of the app, until the customer taps another one. If they go back, the previous choice returns.
 */
export function useWalletChoice() {
  const [previous] = useState(() => useAutobuyStore.getState().autobuySelectedWallet)
  const choose = useAutobuyStore.use.setAutobuySelectedWallet()
  const chosen = useAutobuyStore.use.autobuySelectedWallet()
  const linked = useWalletStore(state => state.getSelectedWallet())
  const isTapped = useRef(false)
  const { isInFront } = useScreenNavigation()

  // Only while this page is in front: a review above it keeps its wallet, even if that is unlinked on another device.
  const follow = () => {
    if (!isTapped.current && isInFront()) choose(autoBuyWalletOf(linked))
  }
  const followSelected = useEffectEvent(follow)
  // Runs before the first paint. Otherwise the previous choice would show for a moment.
  useLayoutEffect(() => followSelected(), [linked?.address])
  useOnFocus(follow)

  useBeforeRemove(({ type, routeName }) => {
    // The new wallet is kept if the customer has saved the configuration, or goes on to the token picker. Any other way
    // out of this page restores the previous wallet.
    const goesOn = type === 'RESET' || routeName === ROUTES.AutoBuySelectAsset
    if (!goesOn) choose(previous)
  })

  return {
    chosen,
    tap(wallet: Partial<AutoBuyWallet>) {
      isTapped.current = true
      choose(autoBuyWalletOf(wallet))
    },
  }
}
