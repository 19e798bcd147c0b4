import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import type { WithdrawState } from '@/features/customer/wallet/walletStore'
import { findAccountNameByAssetId } from '@/features/customer/wallet/walletTokens'
import { isRecord } from '@/services/navigation/isRecord'
import type { LayoutRouteParams, ParamsOfRoutes } from '@/services/navigation/routeParams'
import { addressOfPerson, addressOfWallet } from '../recipients/recipients'

export type ReviewParams = Partial<ParamsOfRoutes['MAGIC_WALLET_WITHDRAW_REVIEW']> & LayoutRouteParams

interface Entered {
  withdrawState: WithdrawState
  magicWalletbalances: MagicWalletBalances
}

const recordOf = <Given>(recipient: Given) => (isRecord(recipient) ? recipient : undefined)

/**
 * What the steps before the review have entered. They share one record with every other send, which a link can begin
 * in between: so whoever is shown gets the money, and the currency is that of the token that leaves.
 */
export function transferOf(params: ReviewParams, { withdrawState, magicWalletbalances }: Entered) {
  const { amount, asset, destinationAddress } = withdrawState
  const phoneBookRecipient = recordOf(params.phoneBookRecipient)
  const cryptoWalletRecipient = recordOf(params.cryptoWalletRecipient)
  return {
    amount,
    asset,
    currency:
      findAccountNameByAssetId(magicWalletbalances, asset?.assetId) ||
      params.accountCurrency ||
      asset?.symbol ||
      '',
    phoneBookRecipient,
    cryptoWalletRecipient,
    destinationAddress: phoneBookRecipient
      ? addressOfPerson(phoneBookRecipient)
      : cryptoWalletRecipient
        ? addressOfWallet(cryptoWalletRecipient)
        : destinationAddress,
  }
}
