import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { BalanceCard } from '../balance/BalanceCard'
import { NoConnectedWallet } from '../balance/NoConnectedWallet'
import { Actions } from '../tiles/Actions'
import { useLinkedWalletTiles } from '../tiles/useLinkedWalletTiles'
import { useHome } from '../useHome'
import { HomePage } from './HomePage'

const openAccounts = () => navigate(ROUTES.LINKED_WALLET_ACCOUNT_BALANCES_MODAL)

/** The home of the wallets that the customer has linked. */
export function CryptoWallet() {
  const home = useHome({ isWalletMode: false })

  return (
    <HomePage title="Linked" home={home} showPrimaryWallet>
      <BalanceCard
        accountOnPress={openAccounts}
        selectedAccount={home.selectedAccount}
        accountBalancesIsLoading={home.accountBalancesIsLoading}
        invitation={home.hasNoLinkedWallet && <NoConnectedWallet />}
        autoBuyProps={home.autoBuyProps}
      />
      <Actions actionsList={useLinkedWalletTiles()} />
    </HomePage>
  )
}
