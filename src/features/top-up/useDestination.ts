import { useEffect, useEffectEvent } from 'react'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { useOnFocus } from '@/services/navigation/useOnFocus'

/** The euro account is topped up unless another one was chosen. */
export function useDestination() {
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const { destinationToken } = useMagicWalletStore.use.topUpState()
  const setTopUpState = useMagicWalletStore.use.setTopUpState()
  const euros = balances?.accountBalances?.find(({ accountName }) => accountName === 'EUR')

  const chooseEuros = () => {
    if (!destinationToken && euros) setTopUpState('destinationToken', euros)
  }
  useOnFocus(chooseEuros)
  const onNewAccounts = useEffectEvent(chooseEuros)
  useEffect(() => onNewAccounts(), [euros])
  return destinationToken
}
