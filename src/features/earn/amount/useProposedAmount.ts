import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { allOf } from './vaultAmount'

/** Stands for the whole balance, which can change while the customer still reads the page. */
const ALL = 'all'

interface Proposal {
  field: 'amount' | 'withdrawAmount'
  assetId?: string
  /** A decimal string, empty while there is no balance. */
  balance: string
  isStable: boolean
  /** The unit in which the amount is entered. If it is empty, the amount goes to whichever asset is selected first. */
  amountUnit: string
  propose: () => string
}

/**
 * Keeps an entered amount together with its asset, and restores it when the asset is selected again. Any other asset
 * starts with a proposed amount.
 */
export function useProposedAmount({ field, assetId = '', balance, isStable, amountUnit, propose }: Proposal) {
  const setEarnState = useMagicWalletStore.use.setEarnState()
  const [entered, setEntered] = useState<Record<string, { amount: string; amountUnit: string }>>({})
  // An amount that was entered before an asset was selected goes to the first selected asset. It is dropped if the
  // units differ: 50 dollars must not become 50 ether.
  const { '': unassigned, ...others } = entered
  if (assetId && unassigned) {
    const isOfAsset = !unassigned.amountUnit || unassigned.amountUnit === amountUnit
    setEntered(isOfAsset ? { [assetId]: unassigned, ...others } : others)
  }

  const all = balance === '' ? '' : allOf(balance, isStable)
  const applyAmount = useEffectEvent(() => {
    const amount = entered[assetId]?.amount ?? (balance === '' ? '' : propose())
    setEarnState(field, amount === ALL ? all : amount)
  })
  useLayoutEffect(() => applyAmount(), [assetId, balance])

  return {
    amount: useMagicWalletStore.use.earnState()[field],
    enterAmount(amount: string, isAll = false) {
      setEntered({ ...entered, [assetId]: { amount: isAll ? ALL : amount, amountUnit } })
      setEarnState(field, isAll ? all : amount)
    },
  }
}
