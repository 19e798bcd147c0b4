import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useMagicWalletStore } from '@/features/wallet/walletStore'

interface Proposal {
  field: 'amount' | 'withdrawAmount'
  assetId?: string
  /** Decimal text, empty while there is none. */
  balance: string
  propose: () => string
}

/** Proposes an amount for each asset and balance, but never over what the customer has entered for that asset. */
export function useProposedAmount({ field, assetId, balance, propose }: Proposal) {
  const setEarnState = useMagicWalletStore.use.setEarnState()
  const [enteredFor, setEnteredFor] = useState<string>()

  const putIn = useEffectEvent(() => {
    if (assetId && balance !== '' && enteredFor !== assetId) setEarnState(field, propose())
  })
  useLayoutEffect(() => putIn(), [assetId, balance])

  return {
    amount: useMagicWalletStore.use.earnState()[field],
    enterAmount(amount: string) {
      setEnteredFor(assetId)
      setEarnState(field, amount)
    },
  }
}
