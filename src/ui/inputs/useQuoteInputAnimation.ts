import { calculateFontSize } from './quoteAmount'
import {
  amountKeyOf,
  getTradingAssetSymbol,
  type QuoteSide,
  type SelectedAmount,
  type SelectedAssets,
} from './quoteAssets'

/** Maximum font size of the amount field. */
export function useQuoteInputAnimation(
  selectedAmount: SelectedAmount,
  selectedAssets: SelectedAssets,
  type: QuoteSide,
) {
  const hasLongSymbol = getTradingAssetSymbol(selectedAssets[type]).length > 3
  return { fontSize: calculateFontSize(selectedAmount[amountKeyOf(type)] ?? '', hasLongSymbol) }
}
