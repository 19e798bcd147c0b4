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
 * Keeps the entered amount until another asset is selected, also if the balance changes. Each newly selected asset
 * starts with a proposed amount.
 */
export function useProposedAmount({ field, assetId = '', balance, isStable, amountUnit, propose }: Proposal) {
  const setEarnState = useMagicWalletStore.use.setEarnState()
  const [entered, setEntered] = useState<{ assetId: string; amount: string; amountUnit: string } | null>(null)
  if (entered && entered.assetId !== assetId) {
    // An amount that was entered before an asset was selected goes to the first selected asset. It is dropped if the
    // units differ: 50 dollars must not become 50 ether.
    const isOfAsset = !entered.assetId && (!entered.amountUnit || entered.amountUnit === amountUnit)
    setEntered(isOfAsset ? { ...entered, assetId } : null)
  }

  const all = balance === '' ? '' : allOf(balance, isStable)
  const applyAmount = useEffectEvent(() => {
    const amount = entered?.amount ?? (balance === '' ? '' : propose())
    setEarnState(field, amount === ALL ? all : amount)
  })
  useLayoutEffect(() => applyAmount(), [assetId, balance])

  return {
    amount: useMagicWalletStore.use.earnState()[field],
    enterAmount(amount: string, isAll = false) {
      setEntered({ assetId, amount: isAll ? ALL : amount, amountUnit })
      setEarnState(field, isAll ? all : amount)
    },
  }
}
