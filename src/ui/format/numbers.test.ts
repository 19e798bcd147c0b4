/*
 * Checks the number, money and address formatters with one table of calls and exact results. Each
 * row names a function, its arguments and the expected value, and a single test body runs them
 * all, so a new case needs only a new row. Two small wrappers adapt functions whose arguments
 * would otherwise clutter the rows.
 */
import { describe, expect, it } from 'vitest'
import {
  calculateBigNumber,
  floorToTwoDecimals,
  formatAssetToFiatValue,
  formatCryptoFraction,
  formatFiatFraction,
  formatFractionBasedOnDecimals,
  formatNumber,
  getValueWithoutSpaces,
  limitDecimals,
  numberWithSpaces,
  roundPriceForTradingListView,
  trimWalletAddress,
} from './numbers'

/**
 * More digits than a number can hold. The crypto format converts the text to a number first, so
 * only about 17 digits survive and zeros fill the other places.
 */
const digits40 = '1234567890123456789012345678901234567890'
/**
 * Sets the flag that cuts the fraction of a string: '1234.9' becomes 1234 and is then grouped. The
 * number 0 is falsy, so it skips that branch and gets its '0' from the ordinary rounding.
 */
const integer = (value: string | number) => formatNumber(value, true)
/**
 * Leaves allowEmpty at its default, so an empty text gives '0'. The row that expects an empty text
 * calls the function directly.
 */
const typed = (value: string) => getValueWithoutSpaces({ value })

/**
 * The parameter type never[] lets functions with different parameters share one table. Several
 * rows pin down edges. 0.1 + 0.7 is slightly below 0.8, and times 100 it reaches 80 only through
 * the added 1e-8, whereas 19.999999999 is too far below 20 and gives 19.99. Rounding down moves
 * negative money away from zero, so -0.004 gives -0.01. Short forms need a value above the
 * magnitude, not equal to it: 1000 stays '1000', while 1000.5 becomes '1K'.
 */
const cases: [rule: (...args: never[]) => unknown, input: unknown[], shown: unknown][] = [
  [numberWithSpaces, [1234567.1234567], '1 234 567.1234567'],
  [numberWithSpaces, ['-123456'], '-123 456'],
  [numberWithSpaces, ['1234.5.6789'], '1 234.5.6789'],
  [numberWithSpaces, [''], ''],

  [formatFiatFraction, [0.29], '0.29'],
  [formatFiatFraction, [1.005], '1.00'],
  [formatFiatFraction, [2.675], '2.67'],
  [formatFiatFraction, [19.999999999], '19.99'],
  [formatFiatFraction, [0.1 + 0.7], '0.80'],
  [formatFiatFraction, [1234.5], '1 234.50'],
  [formatFiatFraction, [1234567.891], '1 234 567.89'],
  [formatFiatFraction, ['9957487.53'], '9 957 487.53'],
  [formatFiatFraction, [0.009], '0'],
  [formatFiatFraction, [0], '0'],
  [formatFiatFraction, [null], '0'],
  [formatFiatFraction, [-0.004], '-0.01'],
  [formatFiatFraction, [-1234.567], '-1 234.57'],
  [formatFiatFraction, ['0012.5'], '12.50'],
  [formatFiatFraction, ['1,234.5'], '0'],
  [formatFiatFraction, ['1e30'], '1 000 000 000 000 000 000 000 000 000 000.00'],
  [floorToTwoDecimals, [0], '0.00'],

  [formatCryptoFraction, [0.000123456789], '0.00012346'],
  [formatCryptoFraction, [0.0999999], '0.1'],
  [formatCryptoFraction, [0.5], '0.5'],
  [formatCryptoFraction, [1.23456789], '1.23457'],
  [formatCryptoFraction, [1.999999], '2'],
  [formatCryptoFraction, [2.50001], '2.5'],
  [formatCryptoFraction, [12.3456789], '12.346'],
  [formatCryptoFraction, [123.456789], '123.46'],
  [formatCryptoFraction, [1234.56789], '1 234.6'],
  [formatCryptoFraction, [12345.6789], '12 346'],
  [formatCryptoFraction, ['99999.5'], '100 000'],
  [formatCryptoFraction, [12345], '12 345'],
  [formatCryptoFraction, [4388.95], '4 388.9'],
  [formatCryptoFraction, [0.202625], '0.20262'],
  [formatCryptoFraction, [-1234.56789], '-1 234.56789'],
  [formatCryptoFraction, [0.000000123456789], '0.00000012346'],
  [formatCryptoFraction, [1e-200], '0'],
  [formatCryptoFraction, [digits40], '1 234 567 890 123 456 800 000 000 000 000 000 000 000'],

  [formatFractionBasedOnDecimals, [0.0000001], '0.0000001'],
  [formatFractionBasedOnDecimals, [0.0000001234], '0.0000001234'],
  [formatFractionBasedOnDecimals, [-0.00000003], '-0.00000003'],
  [formatFractionBasedOnDecimals, [-1e-30], '0'],
  [formatFractionBasedOnDecimals, [0.5123456], '0.51235'],
  [formatFractionBasedOnDecimals, [12.3456], '12.34'],
  [formatFractionBasedOnDecimals, [12.3456, 100], '12.346'],
  [formatFractionBasedOnDecimals, ['letters'], '0'],

  [formatAssetToFiatValue, ['1.23456', 'USDC'], '1.23'],
  [formatAssetToFiatValue, ['1.23456', 'ETH'], '1.23456'],

  [formatNumber, [1234.5678], '1,234.568'],
  [formatNumber, [0.0004], '0'],
  [formatNumber, [1000], '1,000'],
  [formatNumber, ['1234.50'], '1234.50'],
  [integer, ['1234.9'], '1,234'],
  [integer, [0], '0'],

  [calculateBigNumber, [1500], '1.50K'],
  [calculateBigNumber, [2_000_000], '2M'],
  [calculateBigNumber, [1_234_567], '1.23M'],
  [calculateBigNumber, [1.23e9], '1.23B'],
  [calculateBigNumber, [5e12], '5T'],
  [calculateBigNumber, [1000], '1000'],
  [calculateBigNumber, [1000.5], '1K'],
  [calculateBigNumber, [999999.999], '1000K'],
  [calculateBigNumber, [1], '1.00'],
  [calculateBigNumber, [0.5], '0.50'],
  [calculateBigNumber, [-5000], '-5000.00'],
  [calculateBigNumber, [''], '0'],

  [roundPriceForTradingListView, [0.000123456], '0.00012'],
  [roundPriceForTradingListView, [1.005], '1'],
  [roundPriceForTradingListView, [1234.5678], '1 234.57'],
  [roundPriceForTradingListView, ['12345.6'], '12 345.6'],

  [typed, ['1 234,5'], '1234.5'],
  [typed, ['12,50'], '12.50'],
  [typed, ['1.2.3'], '1.23'],
  [typed, ['1,234.56'], '1.23456'],
  [typed, ['€1 234 567.50'], '1234567.50'],
  [typed, [''], '0'],
  [getValueWithoutSpaces, [{ value: '', allowEmpty: true }], ''],

  [limitDecimals, ['1 234.56789', 3], '1 234.567'],
  [limitDecimals, ['12.345', 2], '12.34'],
  [limitDecimals, ['12.0001', 2], '12'],
  [limitDecimals, ['0.001', 2], '0'],
  [limitDecimals, ['12.5', 0], '12'],
  [limitDecimals, ['12.5'], '12.5'],
  [limitDecimals, [7, 2], 7],
  [limitDecimals, [0.0000001234, 8], '0.00000012'],

  [trimWalletAddress, ['0x1234567890abcdef1234567890abcdef12345678'], '0x123...678'],
  [trimWalletAddress, ['0x1234567890abcdef1234567890abcdef12345678', 6, 4], '0x1234...5678'],
  [trimWalletAddress, [undefined], '...'],
]

describe('numbers, money and addresses', () => {
  // Rows become objects because the $name, $input and $shown placeholders in the title read
  // properties. The name comes from the function itself, so the wrappers appear as integer and
  // typed. toBe also compares the type, which matters where limitDecimals must return the number 7
  // and not '7'.
  it.each(cases.map(([rule, input, shown]) => ({ name: rule.name, input, shown, rule })))(
    '$name $input gives $shown',
    ({ rule, input, shown }) => expect(rule(...(input as never[]))).toBe(shown),
  )
})
