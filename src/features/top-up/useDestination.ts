import { useEffect, useEffectEvent } from 'react'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useOnFocus } from '@/services/navigation/useOnFocus'

/** A sum that was typed for another account is none in the currency of this one. */
export function chooseDestination(account: MagicWalletAccount) {
  const { setTopUpState } = useMagicWalletStore.getState()
  setTopUpState('destinationToken', account)
  setTopUpState('amount', '')
}

/** The account that is topped up, as it stands now: the one of euros unless another was chosen. */
export function useDestination() {
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const { destinationToken } = useMagicWalletStore.use.topUpState()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()
  const chosen = destinationToken?.accountName ?? 'EUR'
  const account = balances?.accountBalances?.find(({ accountName }) => accountName === chosen)

  const choose = () => {
    if (account && account !== destinationToken) setTopUpState('destinationToken', account)
  }
  useOnFocus(choose)
  const onNewBalance = useEffectEvent(choose)
  useEffect(() => onNewBalance(), [account])
  return destinationToken
}
