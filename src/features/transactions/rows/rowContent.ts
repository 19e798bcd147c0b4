import type { TextStyle } from 'react-native'
import type { TransactionAsset, TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatFractionBasedOnDecimals } from '@/ui/format/numbers'

/** Three pictures in one, in place of the round one. */
export interface CompositePicture {
  imageUrl?: string
  topLeftIconUrl?: string
  bottomRightIconUrl?: string
}

/** What a row of a list shows. What is missing is not shown. */
export interface TransactionMetaData {
  transactionGroupType?: TransactionGroup['transactionGroupType']
  logoUrl?: string
  title?: string
  subtitle?: string
  topValue?: string
  bottomValue?: string
  /** The chain, at the picture's corner. */
  topLeftIconUrl?: string
  /** The status, at the other corner. */
  bottomRightIconUrl?: string
  customImageChild?: CompositePicture
  customAmount?: string
  /** The ground under the initials. */
  customImageStyle?: { backgroundColor: string }
  imageInitials?: string
  customTopValueStyle?: TextStyle
}

export const amountText = formatFractionBasedOnDecimals
export const symbolOf = (asset?: TransactionAsset) => asset?.symbol ?? ''

/** "+€12.50", or "+12.50" where the unit has no sign. */
export const inMoney = (sign: string, amount?: string, unit?: TransactionAsset) =>
  `${sign}${getFiatSymbol(unit?.symbol)}${amountText(amount)}`

/** "+12.50 USDC" */
export const inTokens = (sign: string, amount?: string, asset?: TransactionAsset) =>
  `${sign}${amountText(amount)} ${symbolOf(asset)}`.trimEnd()
