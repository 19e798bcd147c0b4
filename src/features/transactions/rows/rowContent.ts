import type { TextStyle } from 'react-native'
import type { TransactionAsset, TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'

/** Up to three pictures combined, instead of the single round picture. */
export interface CompositePicture {
  imageUrl?: string
  topLeftIconUrl?: string
  bottomRightIconUrl?: string
}

/** The content of a list row. The row leaves out what is undefined. */
export interface TransactionMetaData {
  transactionGroupType?: TransactionGroup['transactionGroupType']
  logoUrl?: string
  title?: string
  subtitle?: string
  topValue?: string
  bottomValue?: string
  /** The icon of the chain, at the corner of the picture. */
  topLeftIconUrl?: string
  /** The icon of the status, at the opposite corner. */
  bottomRightIconUrl?: string
  customImageChild?: CompositePicture
  customAmount?: string
  /** The background of the initials. */
  customImageStyle?: { backgroundColor: string }
  imageInitials?: string
  customTopValueStyle?: TextStyle
}

export const amountText = formatFractionBasedOnDecimals
export const symbolOf = (asset?: TransactionAsset) => asset?.symbol ?? ''

/** "+€12.50", or "+12.50" for a currency without a symbol. */
export const inMoney = (sign: string, amount?: string, unit?: TransactionAsset) =>
  `${sign}${getFiatSymbol(unit?.symbol)}${amountText(amount)}`

/** "+12.50 USDC" */
export const inTokens = (sign: string, amount?: string, asset?: TransactionAsset) =>
  `${sign}${amountText(amount)} ${symbolOf(asset)}`.trimEnd()
