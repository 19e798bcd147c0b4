import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import type { WithdrawState } from '@/features/customer/wallet/walletStore'
import { balanceOf, findAccountNameByAssetId } from '@/features/customer/wallet/walletTokens'
import { isRecord } from '@/services/navigation/isRecord'
import type { LayoutRouteParams, AppParamList } from '@/services/navigation/routeParams'
import { formatFiatFraction } from '@/ui/format/numbers'
import { amountToSend, wholeBalanceOr } from '@/ui/inputs/amountEntry'
import { addressOfPerson, addressOfWallet } from '../recipients/recipients'

export type ReviewParams = Partial<AppParamList['MAGIC_WALLET_WITHDRAW_REVIEW']> & LayoutRouteParams

interface Entered {
  withdrawState: WithdrawState
  magicWalletbalances: MagicWalletBalances
}

/** The request takes a number. With more decimals its last digit can be rounded up past the balance. */
const DECIMALS = 8

const recordOf = <Given>(recipient: Given) => (isRecord(recipient) ? recipient : undefined)

/**
 * What the steps before the review have entered. They share one record with every other send, which a link can begin
 * in between: so whoever is shown gets the money, and the currency is that of the token that leaves.
 */
export function transferOf(params: ReviewParams, { withdrawState, magicWalletbalances }: Entered) {
  const { amount, asset, destinationAddress } = withdrawState
  const phoneBookRecipient = recordOf(params.phoneBookRecipient)
  const cryptoWalletRecipient = recordOf(params.cryptoWalletRecipient)
  const balance = balanceOf(magicWalletbalances, asset?.assetId)
  return {
    amount,
    /** The same for the request: never more than the balance if the user typed the balance as shown. */
    exactAmount: amountToSend(wholeBalanceOr(amount, balance, formatFiatFraction(balance), DECIMALS)),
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
