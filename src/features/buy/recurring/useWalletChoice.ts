import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { ROUTES } from '@/services/navigation/routes'
import { useOnRemoval } from '@/services/navigation/useOnRemoval'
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

  const followSelected = useEffectEvent(() => {
    if (!isTapped.current) choose(autoBuyWalletOf(linked))
  })
  // Before anything is drawn, or the former choice would show for a moment.
  useLayoutEffect(() => followSelected(), [linked?.address])

  useOnRemoval(({ type, routeName }) => {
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
