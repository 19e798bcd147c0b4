import { StyleSheet, View } from 'react-native'
import type { MagicWalletAccount } from '@/features/customer/wallet/walletModel'
import { useAreBalancesLoaded, useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { balanceText } from '@/ui/inputs/amountEntry'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize, space } from '@/ui/tokens'
import { chooseDestination } from '../useDestination'
import { Tile } from './Tile'

const eurosFirst = (accounts: readonly MagicWalletAccount[]) =>
  [...accounts].sort((one, other) => Number(other.accountName === 'EUR') - Number(one.accountName === 'EUR'))

interface TopUpBalancesProps {
  loading?: boolean
  /** Called before another account is selected. */
  onTopUpBalancePress: () => void
}

/** The accounts of the wallet. The selected one gets the money. */
export function TopUpBalances({ loading = false, onTopUpBalancePress }: TopUpBalancesProps) {
  const accounts = useMagicWalletStore.use.magicWalletbalances().accountBalances
  const { destinationToken } = useMagicWalletStore.use.topUpState()
  const areBalancesLoaded = useAreBalancesLoaded()

  function choose(account: MagicWalletAccount) {
    if (account.accountName === destinationToken?.accountName) return
    onTopUpBalancePress()
    chooseDestination(account)
  }

  return (
    <View style={styles.row} role="radiogroup">
      {loading || !accounts
        ? [0, 1].map(index => <Tile key={index} title="" subtitle="" loading />)
        : eurosFirst(accounts).map(account => (
            <Tile
              key={account.accountName}
              title={account.accountName}
              subtitle={areBalancesLoaded ? balanceText(account.balance, account.accountName) : undefined}
              leftChild={
                <Image source={{ uri: account.asset.logoUrl }} width={40} height={40} style={styles.logo} />
              }
              isSelected={account.asset.id === destinationToken?.asset.id}
              onPress={() => choose(account)}
            />
          ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space('spacing_8') },
  logo: { borderRadius: calcDesignSize(20) },
})
