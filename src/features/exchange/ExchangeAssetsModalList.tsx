import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { MagicWalletAccount, TokenBalance } from '@/features/wallet/walletModel'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { balanceText, isSum } from '@/ui/inputs/amountEntry'
import { PickerFrame } from '@/ui/pickers/PickerFrame'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { AssetLogo } from '@/ui/rows/AssetLogo'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { ExchangeAssetListParams } from './screens'
import { optionOf, type WalletAssetOption } from './walletAssetOption'

/** Picks one side of an exchange among what the wallet holds. */
export function ExchangeAssetsModalList() {
  const params = useRouteParams<'MAGIC_WALLET_EXCHANGE_ASSET_LIST'>()
  if (!Array.isArray(params.list) || typeof params.setSelectedAssets !== 'function') return <GoBack />
  return <AccountsList {...(params as ExchangeAssetListParams)} />
}

function AccountsList({ list, setSelectedAssets, handleOnChangeAsset, ...params }: ExchangeAssetListParams) {
  const { data: chains } = useGetAvailableChains()
  const wallet = useMagicWalletStore()
  const [searchText, setSearchText] = useState('')
  const found = list.filter(({ symbol }) => symbol.toLowerCase().includes(searchText.toLowerCase()))
  const chosenId = params.selectedAssets?.asset.id
  const chosenAccount = chosenId && wallet.getMagicWalletAccountBasedOnAsset(chosenId)?.accountName
  const euro = wallet.getEuroQuoteAsset()
  const worth = (values?: Record<string, string>) =>
    balanceText(values?.[euro?.id ?? ''] ?? '0', euro?.symbol)

  function pick(token?: TokenBalance) {
    if (!token) return
    if (token.assetId !== chosenId) {
      const option: WalletAssetOption = optionOf(token, chains)
      setSelectedAssets(option)
      handleOnChangeAsset?.(option)
    }
    goBack()
  }

  function renderAccount(account: MagicWalletAccount) {
    const { accountName, asset, assetBalances = [] } = account
    const tokens = assetBalances.filter(
      ({ assetId, balance }) => isSum(balance) && found.some(token => token.assetId === assetId),
    )
    const isSingle = tokens.length < 2
    const only = () =>
      tokens[0] ?? wallet.getAssetDetailsFromMagicWallet(accountName === 'USD' ? 'USDC' : 'EURA')
    return (
      <View>
        <Line
          logo={<AssetLogo url={asset.logoUrl} />}
          name={accountName}
          balance={balanceText(account.balance, accountName)}
          value={worth(account.quoteValues)}
          isChosen={isSingle ? chosenAccount === accountName : undefined}
          onPress={isSingle ? () => pick(only()) : undefined}
        />
        {!isSingle &&
          tokens.map(token => (
            <View key={token.assetId}>
              <View style={styles.separator} />
              <Line
                testID={`asset-${token.symbol}`}
                logo={<AssetLogo url={token.logo_url} chainLogoUrl={optionOf(token, chains).chainLogoUrl} />}
                name={token.symbol}
                balance={balanceText(token.balance, accountName)}
                value={worth(token.quote_values)}
                isChosen={chosenId === token.assetId}
                onPress={() => pick(token)}
              />
            </View>
          ))}
      </View>
    )
  }

  return (
    <View style={styles.page}>
      <PickerFrame
        title={params.headerTitle}
        onClose={goBack}
        isLoading={params.isLoading}
        listData={wallet.magicWalletbalances?.accountBalances ?? []}
        searchPlaceholder={params.searchPlaceholder}
        onSearchTextChange={setSearchText}
        renderItem={({ item }) => renderAccount(item)}
      />
    </View>
  )
}

interface LineProps {
  logo: React.ReactNode
  name: string
  balance: string
  value: string
  /** Left out where there is nothing to choose. */
  isChosen?: boolean
  onPress?: () => void
  testID?: string
}

const Line = ({ logo, name, balance, value, isChosen, onPress, testID }: LineProps) => (
  <Touchable aria-selected={isChosen} onPress={onPress} testID={testID} style={styles.line}>
    {logo}
    <Text size={17} weight="semi-bold" style={styles.name}>
      {name}
    </Text>
    <View>
      <Text size={17} textAlign="right">
        {balance}
      </Text>
      <Text size={13} color={colors['grey-60']} textAlign="right">
        {value}
      </Text>
    </View>
    {isChosen === undefined ? (
      <View style={styles.noTick} />
    ) : (
      <Icon name="check" size={calcDesignSize(24)} color={colors[isChosen ? 'blue-50' : 'grey-40']} />
    )}
  </Touchable>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(8),
    padding: calcDesignSize(16),
  },
  name: { flex: 1 },
  noTick: { width: calcDesignSize(24) },
  separator: { alignSelf: 'flex-end', width: '82%', height: 1, backgroundColor: colors['grey-20'] },
})
