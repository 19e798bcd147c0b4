import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { LabelledLine } from './LabelledLine'

/** The chosen pool's yearly rate. */
export function CurrentRate() {
  const { pool } = useMagicWalletStore.use.earnState()
  return <LabelledLine left="Current AER" right={`${pool?.apy ?? '0'}%`} rightColor="green-50" />
}
