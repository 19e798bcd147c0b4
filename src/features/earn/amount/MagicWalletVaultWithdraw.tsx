import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize } from '@/ui/tokens'
import { useMagicWalletVaultWithdraw } from './useMagicWalletVaultWithdraw'
import { VaultAmountInput } from './VaultAmountInput'

/** The page for the amount of a withdrawal. A link cannot bring the stake, so the page goes back. */
export function MagicWalletVaultWithdraw() {
  const { pool } = useMagicWalletStore.use.earnState()
  const { routeName } = useRouteParams<'MAGIC_WALLET_VAULT_WITHDRAW'>()
  return pool && !routeName ? <Withdrawal key={pool.id} /> : <GoBack />
}

function Withdrawal() {
  const screen = useMagicWalletVaultWithdraw()
  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
      scrollEnabled
    >
      <VaultAmountInput {...screen.amountProps} />
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({ end: { height: calcDesignSize(86) } })
