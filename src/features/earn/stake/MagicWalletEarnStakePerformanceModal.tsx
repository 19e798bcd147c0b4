import { useState } from 'react'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { SegmentedControl } from '@/ui/inputs/SegmentedControl'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { ChartsView } from '../charts/ChartsView'
import { SavingsModal } from '../SavingsModal'

const OPTIONS = ['Past performance', 'Estimate earnings']

/** The past rates of the chosen pool, and an estimate of its earnings. */
export function MagicWalletEarnStakePerformanceModal() {
  const { pool } = useMagicWalletStore.use.earnState()
  const [selectedIndex, setSelectedIndex] = useState(0)
  if (!pool) return <GoBack />
  return (
    <SavingsModal>
      <ComponentContainer>
        <SegmentedControl options={OPTIONS} selectedIndex={selectedIndex} onChange={setSelectedIndex} />
        <ChartsView isPastPerformance={selectedIndex === 0} />
      </ComponentContainer>
    </SavingsModal>
  )
}
