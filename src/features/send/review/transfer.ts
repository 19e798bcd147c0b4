import type { MagicWalletBalances } from '@/features/customer/wallet/walletModel'
import type { WithdrawState } from '@/features/customer/wallet/walletStore'
import { balanceOf, findAccountNameByAssetId } from '@/features/customer/wallet/walletTokens'
import { isRecord } from '@/services/navigation/isRecord'
import type { LayoutRouteParams, AppParamList } from '@/services/navigation/routeParams'
import { formatFiatFraction } from '@/ui/format/numbers'
import { amountToSend, wholeBalanceOr } from '@/ui/inputs/amountEntry'
import { removeWhitespace } from '@/ui/inputs/removeWhitespace'
import { addressOfPerson, addressOfWallet } from '../recipients/recipients'

export type ReviewParams = Partial<AppParamList['MAGIC_WALLET_WITHDRAW_REVIEW']> & LayoutRouteParams

interface Entered {
  withdrawState: WithdrawState
  magicWalletbalances: MagicWalletBalances
}

/**
 * The request takes the amount as a number. With more decimals, rounding the last digit up could exceed the balance.
 */
const DECIMALS = 8

const recordOf = <Given>(recipient: Given) => (isRecord(recipient) ? recipient : undefined)

/**
 * Returns what the customer has entered in the steps before the review. All transfers share one record in the store,
 * which another transfer can change if a link opens it in between. So the money goes to the recipient that the review
 * shows, and the currency is that of the token that is sent.
 */
export function transferOf(params: ReviewParams, { withdrawState, magicWalletbalances }: Entered) {
  const { amount, asset, destinationAddress } = withdrawState
  const phoneBookRecipient = recordOf(params.phoneBookRecipient)
  const cryptoWalletRecipient = recordOf(params.cryptoWalletRecipient)
  const balance = balanceOf(magicWalletbalances, asset?.assetId, asset?.balance)
  return {
    amount,
    /**
     * The amount for the request. If the user has typed the balance as shown, it is never more than the exact balance.
     */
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
        : destinationAddress && removeWhitespace(destinationAddress),
  }
}
