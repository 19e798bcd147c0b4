import { StyleSheet, View } from 'react-native'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize } from '@/ui/tokens'
import type { YieldStakeInfo } from '../stakeApi'
import { useMagicWalletVaultWithdraw } from './useMagicWalletVaultWithdraw'
import { VaultAmountInput } from './VaultAmountInput'

/** The page for the amount of a withdrawal. A link cannot bring the stake, so the page goes back. */
export function MagicWalletVaultWithdraw() {
  const { pool } = useMagicWalletStore.use.earnState()
  const { userStakeDetails, routeName } = useRouteParams<'MAGIC_WALLET_VAULT_WITHDRAW'>()
  if (!pool || routeName) return <GoBack />
  return <Withdrawal key={pool.id} pool={pool} userStakeDetails={userStakeDetails} />
}

function Withdrawal({ pool, userStakeDetails }: { pool: YieldPool; userStakeDetails?: YieldStakeInfo }) {
  const screen = useMagicWalletVaultWithdraw(pool, userStakeDetails)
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
