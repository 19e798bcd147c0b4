import { useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import type { SelectedTokenBalance } from '@/features/customer/wallet/walletTokens'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useGetAvailableChains } from '@/services/user/chainApi'
import { PickerFrame } from '@/ui/pickers/PickerFrame'
import { GoBack } from '@/ui/screens/GoBack'
import type { EarnAssetsModalListParams } from '../screens'
import { AccountDetails } from './AccountDetails'
import { styles } from './EarnAssetsModalList.styles'
import { foundAccounts } from './pickerAccounts'

/** The picker for the account or the token to deposit from or to withdraw to. */
export function EarnAssetsModalList() {
  const params = useRouteParams<'MAGIC_WALLET_EARN_ASSET_LIST'>()
  const { setSelectedAssets, list } = params
  if (typeof setSelectedAssets !== 'function' || !Array.isArray(list)) return <GoBack />
  return <Picker {...(params as EarnAssetsModalListParams)} />
}

function Picker({ setSelectedAssets, handleOnChangeAsset, ...params }: EarnAssetsModalListParams) {
  const { top } = useSafeAreaInsets()
  const [search, setSearch] = useState('')
  const { data: chains } = useGetAvailableChains()
  const shownOnHome = useMagicWalletStore.use.magicWalletbalances().accountBalances

  function choose(asset: SelectedTokenBalance) {
    setSelectedAssets(asset)
    handleOnChangeAsset?.(asset)
    goBack()
  }

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <PickerFrame
        title={params.headerTitle}
        onClose={goBack}
        isLoading={params.isLoading}
        listData={foundAccounts(params.customBalances ?? shownOnHome, search)}
        searchPlaceholder={params.searchPlaceholder}
        onSearchTextChange={setSearch}
        renderItem={({ item }) => (
          <AccountDetails {...params} account={item} chains={chains} search={search} onChoose={choose} />
        )}
      />
    </View>
  )
}
