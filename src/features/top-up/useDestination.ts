import { useEffect, useEffectEvent } from 'react'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { useOnFocus } from '@/services/navigation/useOnFocus'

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
