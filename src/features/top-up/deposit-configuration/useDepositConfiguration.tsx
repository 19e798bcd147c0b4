import { useState } from 'react'
import { useGetAvailableAssets } from '@/features/buy/assetCatalogue'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { showError } from '@/services/messageSheet/showError'
import { goBack } from '@/services/navigation/navigate'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

const SHOWN = 4

const leftButtonProps: PageLayoutButtonProps = {
  text: 'Discard',
  leftIcon: buttonIcon('x', 'grey-90'),
  onPress: goBack,
  buttonCustomStyle: { width: '34%' },
}

/** There is nothing to save yet. */
const rightButtonProps: PageLayoutButtonProps = {
  text: 'Save default',
  rightIcon: buttonIcon('check'),
  onPress: () => {},
  buttonCustomStyle: { width: '63%' },
}

export function useDepositConfiguration() {
  const { data: catalogue } = useGetAvailableAssets({
    assetType: 'ASSET_TYPE_CRYPTO',
    onErrorHandler: showError,
  })
  const [searchValue, setSearchValue] = useState('')
  const [found, setFound] = useState<AvailableAsset[]>([])

  function onSearchTextChange(text: string) {
    const wanted = text.toLowerCase()
    setSearchValue(text)
    setFound(
      catalogue.filter(({ fullName, symbol }) =>
        [fullName, symbol].some(name => name?.toLowerCase().includes(wanted)),
      ),
    )
  }

  return {
    headerTitle: 'Deposit configuration',
    leftButtonProps,
    rightButtonProps,
    cryptoAssets: (searchValue ? found : catalogue).slice(0, SHOWN),
    searchProps: { onSearchTextChange, searchValue, placeholder: 'Search tokens or chains' },
  }
}
