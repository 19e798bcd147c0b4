import { ScrollView, StyleSheet, View } from 'react-native'
import type { CashbackBalance } from '@/features/customer/cards/cashbackApi'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { SelectedMagicWalletAccount } from '@/features/customer/wallet/walletStore'
import { goBack } from '@/services/navigation/navigate'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFiatFraction, formatFractionBasedOnDecimals } from '@/ui/format/numbers'
import { Badge } from '@/ui/labels/Badge'
import { LoadingList } from '@/ui/lists/LoadingList'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { CellItem } from '@/ui/rows/CellItem'
import { firstCapitalized } from '@/ui/rows/cellText'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { SectionHeader, titleOnly } from '@/ui/rows/SectionHeader'
import { calcDesignSize, colors } from '@/ui/tokens'
import { RowItem, SingleRowItem } from './AccountRows'
import { allBalancesRow } from './allBalances'
import { useMagicWalletAccountBalancesModal } from './useMagicWalletAccountBalancesModal'

/** Lists the accounts of the app's own wallet. The home shows the balance of the selected one. */
export function MagicWalletAccountBalancesModal() {
  const modal = useMagicWalletAccountBalancesModal()
  const { selectedMagicWalletAccount: selected, quoteAsset: euro } = modal
  const { cashbackBalance, cashbackInfo } = modal.magicWalletCashback
  const { data: chains } = useGetAvailableChains()
  const isAllSelected = 'name' in selected && selected.name === 'All'

  const choose = (account: SelectedMagicWalletAccount, isSelected: boolean) => () => {
    if (!isSelected) modal.onSelectAccount(account)
    goBack()
  }
  const all = allBalancesRow(modal.magicWalletBalances, euro)

  return (
    <ModalScreenContainer>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <SectionHeader
          labelName="Current Account"
          rightButtonLabel={modal.isMagicWalletTopupEnabled ? 'Add' : ' '}
          onPressRightButton={modal.onAddPress}
        />
        {modal.magicWalletBalancesIsLoading ? (
          <LoadingList />
        ) : (
          <View style={styles.accounts}>
            <SingleRowItem all={all} isSelected={isAllSelected} onPress={choose(all, isAllSelected)} />
            {modal.listData.map(account => {
              const isSelected = !isAllSelected && selected.accountName === account.accountName
              return (
                <RowItem
                  key={account.accountName}
                  account={account}
                  euro={euro}
                  chains={chains}
                  isSelected={isSelected}
                  onPress={choose(account, isSelected)}
                />
              )
            })}
          </View>
        )}
        {modal.isCashbackFlowEnabled && (
          <View>
            <SectionTitle text={`Cashback • ${cashbackInfo.percentage ?? ''}%`} />
            {cashbackBalance ? (
              <ComponentContainer handleBorderAndSpacing>
                <Cashback balance={cashbackBalance} euro={euro} onPress={modal.onCashbackCellItemPress} />
              </ComponentContainer>
            ) : (
              <LoadingList length={1} />
            )}
          </View>
        )}
        {modal.filteredUserPools.length > 0 && (
          <View>
            <SectionTitle text="Savings" />
            {modal.filteredUserPools.map(pool => (
              <ComponentContainer key={pool.id} handleBorderAndSpacing>
                <Stake pool={pool} euro={euro} onPress={() => modal.onEarnCellItemPress(pool)} />
              </ComponentContainer>
            ))}
          </View>
        )}
      </ScrollView>
    </ModalScreenContainer>
  )
}

const SectionTitle = ({ text }: { text: string }) => <SectionHeader labelName={text} {...titleOnly} />

interface ShortcutProps {
  euro?: AvailableAsset
  onPress: () => void
}

const Cashback = ({ balance, euro, onPress }: ShortcutProps & { balance: CashbackBalance }) => (
  <CellItem
    index={0}
    length={1}
    handleBorderAndSpacing
    imageUrl={balance.fiatAsset?.logoUrl}
    title={balance.fiatAsset?.symbol ?? ''}
    topValue={`${getFiatSymbol(balance.fiatAsset?.symbol)}${formatFiatFraction(balance.availableBalanceAmount)}`}
    bottomValue={`${getFiatSymbol(euro?.symbol)}${formatFiatFraction(balance.quoteValues?.[euro?.id ?? ''])}`}
    onItemPress={onPress}
    testID="cashback-cell"
  />
)

function Stake({ pool, euro, onPress }: ShortcutProps & { pool: YieldPool }) {
  const title = firstCapitalized(pool.name)
  const inEuros = pool.userStakeQuoteValues?.[euro?.id ?? '']
  return (
    <CellItem
      index={0}
      length={1}
      handleBorderAndSpacing
      imageUrl={pool.poolLogoUrl}
      title={title}
      topValue={`${getFiatSymbol(title)}${formatFractionBasedOnDecimals(pool.userStake)}`}
      bottomValue={`${getFiatSymbol(euro?.symbol)}${formatFractionBasedOnDecimals(inEuros)}`}
      badge={
        <Badge
          text={`${pool.apy ?? '0'}% AER`}
          color={colors['green-60']}
          backgroundColor={colors['green-10']}
          customStyle={styles.rate}
        />
      }
      onItemPress={onPress}
      testID={`stake-${pool.id}`}
    />
  )
}

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: calcDesignSize(16),
    paddingTop: calcDesignSize(16),
    paddingBottom: calcDesignSize(48),
    gap: calcDesignSize(24),
  },
  rate: { marginLeft: calcDesignSize(8) },
  accounts: { gap: calcDesignSize(8), marginTop: calcDesignSize(-12) },
})
