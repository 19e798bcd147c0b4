import { useEffect, useEffectEvent } from 'react'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useOnFocus } from '@/services/navigation/useOnFocus'

/** Selects the account to top up. Clears the amount, because it was typed in the currency of the previous account. */
export function chooseDestination(account: MagicWalletAccount) {
  const { setTopUpState } = useMagicWalletStore.getState()
  setTopUpState('destinationToken', account)
  setTopUpState('amount', '')
}

/** The account to top up, with its current balance. By default, this is the account for euros. */
export function useDestination() {
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const { destinationToken } = useMagicWalletStore.use.topUpState()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()
  const chosen = destinationToken?.accountName ?? 'EUR'
  const account = balances.accountBalances.find(({ accountName }) => accountName === chosen)

  const choose = () => {
    if (account && account !== destinationToken) setTopUpState('destinationToken', account)
  }
  useOnFocus(choose)
  const onNewBalance = useEffectEvent(choose)
  useEffect(() => onNewBalance(), [account])
  return destinationToken
}
