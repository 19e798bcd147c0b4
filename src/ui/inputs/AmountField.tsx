import { StyleSheet, TextInput, type TextInputProps } from 'react-native'
import { numberWithSpaces } from '../format/numbers'
import { calcDesignSize, colors, fontFamilyOf } from '../tokens'
import { withoutPastedGroups } from './amountEntry'
import { keepCaret } from './keepCaret'
import { toLatinDigits } from './latinDigits'
import { noFocusRing } from './noFocusRing'
import { calculateFontSize } from './quoteAmount'

type FieldProps = Pick<
  TextInputProps,
  'editable' | 'onFocus' | 'onBlur' | 'aria-label' | 'accessibilityValue' | 'style' | 'testID'
>

interface AmountFieldProps extends FieldProps {
  /** Plain decimal text. */
  amount: string
  /** Gets what stands there now, and what stood there before. */
  onEdit: (text: string, shown: string) => void
  isInvalid: boolean
  /** Of the asset that stands beside it. */
  hasLongSymbol?: boolean
}

/** A large amount that is typed. It is grouped in threes, and the longer it is, the smaller it is written. */
export function AmountField({ amount, onEdit, isInvalid, hasLongSymbol, style, ...field }: AmountFieldProps) {
  const shown = numberWithSpaces(amount)
  return (
    <TextInput
      value={shown}
      onChange={keepCaret}
      onChangeText={text => onEdit(withoutPastedGroups(toLatinDigits(text), shown), shown)}
      placeholder="100"
      placeholderTextColor={colors['grey-50']}
      cursorColor={colors['primary-black']}
      inputMode="decimal"
      allowFontScaling={false}
      autoComplete="off"
      aria-label="Amount"
      aria-invalid={isInvalid}
      style={[styles.input, { fontSize: calculateFontSize(shown, hasLongSymbol) }, style]}
      testID="amount-input"
      {...field}
    />
  )
}

const styles = StyleSheet.create({
  input: {
    width: '100%',
    height: calcDesignSize(56),
    padding: 0,
    fontFamily: fontFamilyOf('regular'),
    color: colors['primary-black'],
    ...noFocusRing,
  },
})
