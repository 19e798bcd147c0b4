import { StyleSheet, View } from 'react-native'
import type { LinkedAccount } from '@/features/customer/linked-wallets/linkedWalletStore'
import { goBack } from '@/services/navigation/navigate'
import { useGetAvailableChains, type AvailableChain } from '@/services/user/chainApi'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'
import { Badge } from '@/ui/labels/Badge'
import { ListItem } from '@/ui/lists/ListItem'
import { SearchList } from '@/ui/lists/SearchList'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { TokenLogoWithChain } from '@/ui/rows/TokenLogoWithChain'
import { calcDesignSize, colors } from '@/ui/tokens'
import { isAllTokens } from '../balance/balanceText'
import { useLinkedWalletAccountBalancesModal } from './useLinkedWalletAccountBalancesModal'

/** Lists the tokens of a linked wallet. The home of the linked wallets shows the balance of the selected one. */
export function LinkedWalletAccountBalancesModal() {
  const modal = useLinkedWalletAccountBalancesModal()
  const { selectedAccount: selected, listData, euro } = modal
  const { data: chains } = useGetAvailableChains()

  return (
    <ModalScreenContainer>
      <SearchList
        data={listData}
        loading={modal.accountBalancesIsLoading}
        onSearchTextChange={modal.setSearchText}
        searchPlaceholder="Search tokens or chains"
        keyExtractor={({ name, chain_id, token_address }) => `${name}-${chain_id}-${token_address}`}
        renderItem={(row, position) => {
          const isSelected = row.name === selected.name && row.chain_id === selected.chain_id
          return (
            <RowItem
              row={row}
              sign={getFiatSymbol(euro?.symbol)}
              value={isAllTokens(row) ? row.value_in_quote_asset : row.quote_values?.[euro?.id ?? '']}
              chain={chains.find(({ id }) => id === row.chain_id)}
              isSelected={isSelected}
              isLast={position === listData.length - 1}
              onPress={() => {
                if (!isSelected) modal.setSelectedAccount({ ...row, quote_asset_symbol: euro?.symbol })
                goBack()
              }}
            />
          )
        }}
      />
    </ModalScreenContainer>
  )
}

interface RowItemProps {
  row: LinkedAccount
  /** The sign of the currency that `value` is in. */
  sign: string
  value?: string
  chain?: AvailableChain
  isSelected: boolean
  isLast: boolean
  onPress: () => void
}

const RowItem = ({ row, sign, value, chain, isSelected, isLast, onPress }: RowItemProps) => (
  <ListItem
    type="content"
    testID={`balance-card-${row.name}`}
    onPress={onPress}
    leftChild={
      !!row.logo_url && <TokenLogoWithChain tokenLogoUrl={row.logo_url} chainLogoUrl={chain?.logoUrl} />
    }
    title={row.symbol}
    titleBadge={!!chain?.symbol && <Badge text={chain.chainName} backgroundColor={colors['grey-20']} />}
    showArrow={!isSelected}
    showBottomBorder={!isLast}
    rightChild={
      <View style={styles.right}>
        <View style={styles.values}>
          {isAllTokens(row) ? (
            <Text size={17}>{`${sign}${formatFiatFraction(value)}`}</Text>
          ) : (
            <>
              <Text size={17}>{formatCryptoFraction(row.balance)}</Text>
              <Text size={13} color={colors['grey-60']}>{`${sign}${formatFiatFraction(value)}`}</Text>
            </>
          )}
        </View>
        {isSelected && <Icon name="check" size={calcDesignSize(20)} color={colors['blue-50']} />}
      </View>
    }
  />
)

const styles = StyleSheet.create({
  right: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  values: { alignItems: 'flex-end' },
})
