import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'
import { SavingsModal } from '../SavingsModal'
import { EarningsInfoCard } from './EarningsInfoCard'

/**
 * Shows the benefits of savings to customers who already have some. A link could bring any rate, so it opens nothing.
 */
export function MagicWalletEarnHowItWorksModal() {
  const { apy, routeName } = useRouteParams<'MAGIC_WALLET_EARN_HOW_IT_WORKS_MODAL'>()
  if (routeName) return <GoBack />
  return (
    <SavingsModal>
      <EarningsInfoCard apy={apy} />
    </SavingsModal>
  )
}
