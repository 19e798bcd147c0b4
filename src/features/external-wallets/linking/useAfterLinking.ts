import type { UserCryptoWallet } from '@/features/customer/linked-wallets/externalWalletModel'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { popUntilAndNavigateTo } from '@/services/navigation/rootNavigation'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { isTrueParam } from './selectWalletParams'

/** Where the customer goes after a wallet was linked or saved. */
export function useAfterLinking() {
  const params = useRouteParams<'SELECT_WALLET'>()
  const navigation = useScreenNavigation()

  return {
    openNextPage() {
      if (isTrueParam(params.isTopUpFlow)) {
        navigation.replace(ROUTES.MAGIC_WALLET_TOPUP_PICK_TOKEN, { flow: 'CRYPTO_TRANSFER' })
      } else if (isTrueParam(params.addNewWalletFlow)) navigation.goBack()
      else if (isTrueParam(params.requiredNewWalletFlow)) navigation.reset({ name: ROUTES.Main })
      else if (isTrueParam(params.AutoBuyFlow)) navigation.goBack()
    },

    /** Opens the page where the customer enters the amount to send to this recipient. */
    openRecipientAmount: (cryptoWalletRecipient: UserCryptoWallet) =>
      navigation.run(() => {
        const { address } = cryptoWalletRecipient.externalCryptoWallet
        useMagicWalletStore.getState().setWithdrawState('destinationAddress', address)
        popUntilAndNavigateTo({
          initialRouteName: ROUTES.MAGIC_WALLET_WITHDRAW_CHOOSE_RECIPIENT,
          navigateToRoutes: [
            { name: ROUTES.MAGIC_WALLET_WITHDRAW_AMOUNT, params: { cryptoWalletRecipient } },
          ],
        })
      }),
  }
}
