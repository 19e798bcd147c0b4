import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { WalletAssetOption } from '@/features/customer/wallet/walletTokens'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { PickerFrame } from '@/ui/pickers/PickerFrame'
import { GoBack } from '@/ui/screens/GoBack'
import { colors } from '@/ui/tokens'
import type { ExchangeAssetListParams } from './screens'
import { WalletAccountRows } from './WalletAccountRows'

/** The list where the customer chooses one side of an exchange. It shows what the wallet holds. */
export function ExchangeAssetsModalList() {
  const params = useRouteParams<'MAGIC_WALLET_EXCHANGE_ASSET_LIST'>()
  if (!Array.isArray(params.list) || typeof params.setSelectedAssets !== 'function') return <GoBack />
  return <AccountsList {...(params as ExchangeAssetListParams)} />
}

function AccountsList({ list, setSelectedAssets, handleOnChangeAsset, ...params }: ExchangeAssetListParams) {
  const { data: chains } = useGetAvailableChains()
  const balances = useMagicWalletStore.use.magicWalletbalances()
  const [searchText, setSearchText] = useState('')
  const found = list.filter(({ symbol }) => symbol.toLowerCase().includes(searchText.toLowerCase()))
  const checkIfAssetIsSupported = (id: string) => found.some(({ assetId }) => assetId === id)
  const chosenId = params.selectedAssets?.asset.id

  function pick(option: WalletAssetOption) {
    setSelectedAssets(option)
    handleOnChangeAsset?.(option)
    goBack()
  }

  return (
    <View style={styles.page}>
      <PickerFrame
        title={params.headerTitle}
        onClose={goBack}
        isLoading={params.isLoading}
        listData={balances.accountBalances}
        searchPlaceholder={params.searchPlaceholder}
        onSearchTextChange={setSearchText}
        renderItem={({ item }) => (
          <WalletAccountRows
            account={item}
            tokens={item.assetBalances.filter(
              ({ assetId, balance }) => balance !== '0' && checkIfAssetIsSupported(assetId),
            )}
            chosenId={chosenId}
            smallIcons={params.smallIcons}
            chains={chains}
            onPickAccount={pick}
            onPickToken={option => (option.assetId === chosenId ? goBack() : pick(option))}
          />
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors['primary-grey'] },
})
