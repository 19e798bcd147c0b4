import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'

interface Proposal {
  field: 'amount' | 'withdrawAmount'
  assetId?: string
  /** Decimal text, empty while there is none. */
  balance: string
  propose: () => string
}

/**
 * An amount belongs to the asset for which it was entered, and comes back with it. Any other asset begins with a
 * proposal.
 */
export function useProposedAmount({ field, assetId = '', balance, propose }: Proposal) {
  const setEarnState = useMagicWalletStore.use.setEarnState()
  const [entered, setEntered] = useState<Record<string, string>>({})
  // What was entered before there was an asset is of the first one.
  const { '': early, ...others } = entered
  if (assetId && early !== undefined) setEntered({ [assetId]: early, ...others })

  const putIn = useEffectEvent(() =>
    setEarnState(field, entered[assetId] ?? (balance === '' ? '' : propose())),
  )
  useLayoutEffect(() => putIn(), [assetId, balance])

  return {
    amount: useMagicWalletStore.use.earnState()[field],
    enterAmount(amount: string) {
      setEntered({ ...entered, [assetId]: amount })
      setEarnState(field, amount)
    },
  }
}
