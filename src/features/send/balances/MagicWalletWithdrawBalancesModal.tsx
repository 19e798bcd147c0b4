import { mapAsset } from '@/features/customer/wallet/mapAsset'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { PageLayout } from '@/ui/layout/PageLayout'
import { VerticalBalancesList } from './VerticalBalancesList'

/** The list of accounts and tokens where the customer chooses what to send. */
export function MagicWalletWithdrawBalancesModal() {
  const setWithdrawState = useMagicWalletStore.use.setWithdrawState()
  const { goBack } = useScreenNavigation()
  return (
    <PageLayout modalProps={{}} scrollEnabled>
      <VerticalBalancesList
        onBalancePress={balance => {
          setWithdrawState('selectedBalance', mapAsset(balance))
          goBack()
        }}
      />
    </PageLayout>
  )
}
