import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '../primitives/Text'
import { colors, space } from '../tokens'
import { fittingSize } from './fittingSize'

interface AmountLabelProps {
  /** Already formatted. */
  value?: string
  /** The symbol put before the amount. */
  currency?: string
  customIntegerPart?: string
  customDecimalPart?: string
  /** In place of the rule that decimals of an amount below 1 are black. */
  customDecimalColor?: string
  customStyle?: StyleProp<ViewStyle>
  /** In design points. */
  customFontSize?: number
}

/** Of a whole line; see `fittingSize`. */
const ROOM = 540

/** A large amount whose decimals step back, except where they are all there is. */
export function AmountLabel({
  value = '',
  currency = '',
  customIntegerPart,
  customDecimalPart,
  customDecimalColor,
  customStyle,
  customFontSize = 48,
}: AmountLabelProps) {
  const [integerPart = '', decimalPart] = value.split('.')
  const decimals = customDecimalPart || decimalPart
  const whole = currency + (customIntegerPart || integerPart)
  const size = fittingSize(`${whole}.${decimals ?? ''}`, customFontSize, ROOM)
  const decimalColor =
    customDecimalColor ?? (Number(integerPart) < 1 ? colors['primary-black'] : colors['grey-50'])

  return (
    <View style={[styles.row, customStyle]}>
      <Text size={size} weight="semi-bold">
        {whole}
      </Text>
      {!!decimals && (
        <Text size={size} weight="semi-bold" color={decimalColor}>
          {`.${decimals}`}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: space('spacing_8'),
  },
})
