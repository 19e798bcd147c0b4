/*
 * Builds the texts, amounts and pictures of a list row, with one function for each transaction
 * type in the table at the end. `getTransactionMetaData` picks the function by type, calls it with
 * the group, the list and the contacts, and then adds the date and the status icon to what it
 * returns. The helpers above the table make the parts that several types share; an entry spreads
 * them and adds what is special to its type.
 */
import type { PhoneBookRecipient } from '@/features/customer/people/phoneBook'
import {
  TransactionListFlow,
  type TransactionAsset,
  type TransactionGroup,
  type TransactionTypeWithPage,
} from '@/features/customer/transactions/transactionModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { getTradingAssetSymbol } from '@/ui/inputs/quoteAssets'
import { getIconUrl } from '@/ui/primitives/assets'
import { cardRow } from './cardRow'
import { personRow } from './personRow'
import {
  amountText,
  inMoney,
  inTokens,
  symbolOf,
  type CompositePicture,
  type TransactionMetaData,
} from './rowContent'

const { VAULT_LIST, CASHBACK_LIST, TRADING_LIST } = TransactionListFlow

const accountRow = (verb: string, { digitalAssetEquivalent: account }: TransactionGroup) => ({
  logoUrl: account?.logoUrl,
  title: `${verb} ${symbolOf(account)}`,
})

/** Shows the main amount twice: in the account's currency and in the token. */
const mainAmounts = (sign: string, group: TransactionGroup) => ({
  topValue: inMoney(sign, group.mainAmount, group.digitalAssetEquivalent),
  bottomValue: inTokens(sign, group.mainAmount, group.mainAmountAsset),
})

/**
 * The caller passes the asset, because it is the destination of a purchase but the paid asset of a
 * sale. The upper amount has no symbol, since the title already names the asset: "Buy ETH",
 * "+0.5", and "€1 234.56" below, without a sign.
 */
const bankOrder = (
  verb: string,
  sign: string,
  asset: TransactionAsset | undefined,
  group: TransactionGroup,
) => ({
  logoUrl: asset?.logoUrl,
  title: `${verb} ${symbolOf(asset)}`,
  topValue: `${sign}${amountText(group.mainAmount)}`,
  bottomValue: inMoney('', group.secondaryAmount, group.secondaryAmountAsset),
})

const topUp = (group: TransactionGroup) => ({ ...accountRow('Top-up', group), ...mainAmounts('+', group) })

/**
 * A function, so the icon is looked up when a row is built and not while the module loads.
 */
const vaultIcon = () => getIconUrl('VaultTransactionIcon')

/**
 * The two normal amounts come from `mainAmount`, but `customAmount` comes from `secondaryAmount`
 * with its own asset. The caller passes the picture, because the account and the vault swap places
 * with the direction.
 */
const vaultRow = (title: string, sign: string, group: TransactionGroup, picture: CompositePicture) => ({
  ...mainAmounts(sign, group),
  title,
  logoUrl: group.digitalAssetEquivalent?.logoUrl,
  customAmount: inTokens(sign, group.secondaryAmount, group.secondaryAmountAsset),
  customImageChild: picture,
})

/**
 * Makes the title required, so an entry without one doesn't compile. `getTransactionMetaData`
 * takes `isAlwaysDated` out again, so it doesn't reach the row component.
 */
interface Row extends TransactionMetaData {
  title: string
  /** Shows the date even in a list that is grouped by day. */
  isAlwaysDated?: boolean
}

type RowOf = (
  group: TransactionGroup,
  flow?: `${TransactionListFlow}`,
  recipients?: readonly PhoneBookRecipient[],
) => Row

/**
 * The sign can depend on the list. Normally a plus means that money came into the wallet. In the lists of a vault and
 * of cashback it means that money went into the vault or the cashback. The amount paid in a trade has a minus in the
 * list of trades, and a plus in all others.
 */
export const rowsByType: Record<TransactionTypeWithPage, RowOf> = {
  BANK_ON_RAMP: group => {
    const { chainLogoUrl, isNativeCrypto, chainSymbol, symbol } = group.mainAmountAsset ?? {}
    // A native coin loses the chain icon only where the chain has the same symbol as the coin.
    // With `chainSymbol` "ETH", native ETH has no icon, while a token such as USDC on that chain
    // keeps it.
    const isOnItsOwnChain = isNativeCrypto && chainSymbol === symbol
    return {
      ...bankOrder('Buy', '+', group.destinationAsset, group),
      topLeftIconUrl: isOnItsOwnChain ? undefined : chainLogoUrl,
    }
  },
  BANK_OFF_RAMP: group => {
    const { chainLogoUrl, isNativeCrypto } = group.secondaryAmountAsset ?? {}
    return {
      ...bankOrder('Sell', '-', group.paidAsset, group),
      topLeftIconUrl: isNativeCrypto ? undefined : chainLogoUrl,
    }
  },
  // The one entry that needs the contacts. Without them, `personRow` falls back to an empty list
  // and a general name.
  MAGIC_WALLET_P2P: (group, _, recipients) => personRow(group, recipients),
  MAGIC_WALLET_DEPOSIT: topUp,
  MAGIC_BANK_ON_RAMP: topUp,
  // Both lines show `secondaryAmount`, so `topUp`, which reads `mainAmount`, can't be used here.
  MAGIC_BRIDGING: group => ({
    ...accountRow('Top-up', group),
    topValue: inMoney('+', group.secondaryAmount, group.digitalAssetEquivalent),
    bottomValue: inTokens('+', group.secondaryAmount, group.secondaryAmountAsset),
  }),
  // There is no `bottomValue`, so the row shows a single amount.
  MAGIC_WALLET_WITHDRAW: group => ({
    ...accountRow('Send', group),
    topValue: inMoney('-', group.mainAmount, group.digitalAssetEquivalent),
  }),
  MAGIC_WALLET_CARD_PAYMENT: cardRow,
  // A deposit leaves the wallet and enters the vault, hence the plus in the list of the vault. 100
  // USDC is "-100.00 USDC" in other lists and "+100.00 USDC" there.
  MAGIC_YIELD_DEPOSIT: (group, flow) => {
    const { digitalAssetEquivalent: account } = group
    return vaultRow(`${symbolOf(account)} → Vault`, flow === VAULT_LIST ? '+' : '-', group, {
      imageUrl: vaultIcon(),
      topLeftIconUrl: account?.logoUrl,
    })
  },
  // Mirrors the deposit: the signs are swapped, and the account is now the large picture with the
  // vault at its corner.
  MAGIC_YIELD_WITHDRAWAL: (group, flow) => {
    const { digitalAssetEquivalent: account } = group
    return vaultRow(`Vault → ${symbolOf(account)}`, flow === VAULT_LIST ? '-' : '+', group, {
      imageUrl: account?.logoUrl,
      topLeftIconUrl: vaultIcon(),
    })
  },
  MAGIC_WALLET_CASHBACK: (group, flow) => ({
    ...accountRow('Cashback →', group),
    isAlwaysDated: true,
    ...mainAmounts(flow === CASHBACK_LIST ? '-' : '+', group),
    customImageChild: {
      imageUrl: group.digitalAssetEquivalent?.logoUrl,
      topLeftIconUrl: getIconUrl('CashbackCompletedStatus'),
    },
  }),
  // The main amount is the received one and the secondary amount the paid one, so each takes the
  // symbol of its own side.
  MAGIC_EXCHANGE: group => {
    const { fromDigitalAssetEquivalent: paid, toDigitalAssetEquivalent: received } = group
    return {
      logoUrl: group.digitalAssetEquivalent?.logoUrl,
      title: `${symbolOf(paid)} → ${symbolOf(received)}`,
      isAlwaysDated: true,
      // Both amounts are shown exactly as the server sends them.
      topValue: `+${getFiatSymbol(received?.symbol)}${group.mainAmount ?? ''}`,
      bottomValue: `-${getFiatSymbol(paid?.symbol)}${group.secondaryAmount ?? ''}`,
      customImageChild: { imageUrl: received?.logoUrl, topLeftIconUrl: paid?.logoUrl },
    }
  },
  // The title runs from the secondary to the main asset, for example "USDC to BTC". The upper
  // amount has no sign in any list; only the lower one depends on `flow`.
  MAGIC_TRADE: (group, flow) => ({
    logoUrl: group.digitalAssetEquivalent?.logoUrl,
    title: `${getTradingAssetSymbol(group.secondaryAmountAsset)} to ${getTradingAssetSymbol(group.mainAmountAsset)}`,
    isAlwaysDated: true,
    topValue: amountText(group.mainAmount),
    bottomValue: inMoney(
      flow === TRADING_LIST ? '-' : '+',
      group.secondaryAmount,
      group.fromDigitalAssetEquivalent,
    ),
    customImageChild: {
      imageUrl: group.mainAmountAsset?.logoUrl,
      topLeftIconUrl: group.secondaryAmountAsset?.logoUrl,
    },
  }),
}
