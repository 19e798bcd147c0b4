import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { allOf } from './vaultAmount'

/** In place of an amount: all there is, which can become more or less while the customer still reads it. */
const ALL = 'all'

interface Proposal {
  field: 'amount' | 'withdrawAmount'
  assetId?: string
  /** Decimal text, empty while there is none. */
  balance: string
  isStable: boolean
  /** What the amount is told in, and what it stays. Empty, it is of whatever is chosen first. */
  amountUnit: string
  propose: () => string
}

/**
 * An amount belongs to the asset for which it was entered, and comes back with it. Any other asset begins with a
 * proposal.
 */
export function useProposedAmount({ field, assetId = '', balance, isStable, amountUnit, propose }: Proposal) {
  const setEarnState = useMagicWalletStore.use.setEarnState()
  const [entered, setEntered] = useState<Record<string, { amount: string; amountUnit: string }>>({})
  // What was entered before there was an asset is of the first one, but money does not become as many ether.
  const { '': early, ...others } = entered
  if (assetId && early) {
    const isOfAsset = !early.amountUnit || early.amountUnit === amountUnit
    setEntered(isOfAsset ? { [assetId]: early, ...others } : others)
  }

  const all = balance === '' ? '' : allOf(balance, isStable)
  const putIn = useEffectEvent(() => {
    const amount = entered[assetId]?.amount ?? (balance === '' ? '' : propose())
    setEarnState(field, amount === ALL ? all : amount)
  })
  useLayoutEffect(() => putIn(), [assetId, balance])

  return {
    amount: useMagicWalletStore.use.earnState()[field],
    enterAmount(amount: string, isAll = false) {
      setEntered({ ...entered, [assetId]: { amount: isAll ? ALL : amount, amountUnit } })
      setEarnState(field, isAll ? all : amount)
    },
  }
}
