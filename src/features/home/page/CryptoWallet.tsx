import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { BalanceCard } from '../balance/BalanceCard'
import { LinkedWalletActions } from '../tiles/LinkedWalletActions'
import { HomePage } from './HomePage'
import { useHome } from './useHome'

const onLinkedWalletBalanceCardAccountPress = () => navigate(ROUTES.LINKED_WALLET_ACCOUNT_BALANCES_MODAL)

/** The home of the wallets that the customer has linked. */
export function CryptoWallet() {
  const home = useHome({ isWalletMode: false })

  return (
    <HomePage title="Linked" home={home} showPrimaryWallet>
      <BalanceCard
        accountOnPress={onLinkedWalletBalanceCardAccountPress}
        selectedAccount={home.selectedAccount}
        accountBalancesIsLoading={home.accountBalancesIsLoading}
        ExistingUserWithNoCryptoWalletCTA={home.ExistingUserWithNoCryptoWalletCTA}
        autoBuyProps={home.autoBuyProps}
      />
      <LinkedWalletActions />
    </HomePage>
  )
}
