import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { SegmentedControl } from '@/ui/inputs/SegmentedControl'
import { PageLayout } from '@/ui/layout/PageLayout'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, space } from '@/ui/tokens'
import { ChartsView } from '../charts/ChartsView'
import { useMagicWalletEarnOverview } from './useMagicWalletEarnOverview'
import { VaultAmountInput } from './VaultAmountInput'

/** The page for a deposit: the amount, the pool's past rates and an estimate of the earnings. */
export function MagicWalletEarnOverview() {
  const { pool } = useMagicWalletStore.use.earnState()
  return pool ? <Overview key={pool.id} /> : <GoBack />
}

function Overview() {
  const screen = useMagicWalletEarnOverview()
  return (
    <PageLayout
      headerTitle={screen.headerTitle}
      leftButtonProps={screen.leftButtonProps}
      rightButtonProps={screen.rightButtonProps}
      scrollEnabled
    >
      <View style={styles.cards}>
        <VaultAmountInput {...screen.amountProps} />
        <ComponentContainer>
          <SegmentedControl
            options={screen.optionsList}
            selectedIndex={screen.selectedOption}
            onChange={screen.setSelectedOption}
          />
          <ChartsView isPastPerformance={screen.isPastPerformance} {...screen.estimated} />
        </ComponentContainer>
      </View>
      <View style={styles.end} />
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  cards: { gap: space('spacing_8') },
  end: { height: calcDesignSize(86) },
})
