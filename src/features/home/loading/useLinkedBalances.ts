import { useEffect, useLayoutEffect, useRef } from 'react'
import type { AccountBalances } from '@/features/customer/linked-wallets/externalWalletModel'
import { useWalletStore } from '@/features/customer/linked-wallets/linkedWalletStore'
import { euroOf, useAccountBalancesApi } from '@/features/external-wallets/linkedWalletUnits'
import { allTokensRow } from './accountChoice'

function showAll(balances: AccountBalances) {
  const { walletEuroQuoteAsset, setWalletEuroQuoteAsset, setSelectedAccount } = useWalletStore.getState()
  const euro = euroOf(balances)
  if (euro && !walletEuroQuoteAsset) setWalletEuroQuoteAsset(euro)
  setSelectedAccount(allTokensRow(balances, euro ?? walletEuroQuoteAsset))
}

/** The token that the customer picked, with its new balance. All of them once the wallet has none of it. */
function showPicked(balances: AccountBalances) {
  const { selectedAccount: picked, setSelectedAccount } = useWalletStore.getState()
  const token = balances.balances?.find(
    ({ name, chain_id, token_address }) =>
      name === picked.name && chain_id === picked.chain_id && token_address === picked.token_address,
  )
  if (token) setSelectedAccount({ ...token, quote_asset_symbol: picked.quote_asset_symbol })
  else showAll(balances)
}

interface LinkedBalancesProps {
  forceUpdate: boolean
  /** After every answer and every failure. */
  onFinish: () => void
  tellFailure: (error: unknown) => unknown
}

/** The money of the linked wallet in use, told as a whole until the customer picks a token. */
export function useLinkedBalances({ forceUpdate, onFinish, tellFailure }: LinkedBalancesProps) {
  const walletAddress = useWalletStore(state => state.getSelectedWallet()?.address)
  const selectedAccount = useWalletStore.use.selectedAccount()
  const shownWhenAsked = useRef(selectedAccount)
  const { data, isFetching, refetchAccountBalances } = useAccountBalancesApi({
    enabled: Boolean(walletAddress),
    walletAddress,
    forceUpdate,
    onSuccessHandler: answer => {
      // A token that was picked while the answer was on its way stays picked.
      if (useWalletStore.getState().selectedAccount === shownWhenAsked.current) showAll(answer)
      onFinish()
    },
    onBackgroundSuccessHandler: showPicked,
    onErrorHandler: error => {
      tellFailure(error)
      onFinish()
    },
  })

  // The money of the wallet before must not stand under this one's name.
  const known = data.wallet_address ? data : undefined
  useLayoutEffect(() => {
    if (known) showAll(known)
    else useWalletStore.getState().setSelectedAccount({ name: 'All' })
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- an answer is shown when it arrives, by its handler
  }, [walletAddress])
  useEffect(() => {
    if (isFetching) shownWhenAsked.current = useWalletStore.getState().selectedAccount
  }, [isFetching, walletAddress])

  return {
    walletAddress,
    selectedAccount,
    isFetching,
    /** Nothing is known yet of this wallet. */
    isLoading: selectedAccount.name === 'All' && !selectedAccount.value_in_quote_asset,
    refetchAccountBalances,
  }
}
