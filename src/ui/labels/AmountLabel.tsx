import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '../primitives/Text'
import { colors, space } from '../tokens'
import { fittingSize } from './fittingSize'

interface AmountLabelProps {
  /** Already formatted. */
  value?: string
  /** Symbol before the amount. */
  currency?: string
  customIntegerPart?: string
  customDecimalPart?: string
  /** Colour of the decimals. Default: black for an amount below 1, otherwise grey. */
  customDecimalColor?: string
  customStyle?: StyleProp<ViewStyle>
  /** In design points. */
  customFontSize?: number
}

/** The space of a whole line, see `fittingSize`. */
const ROOM = 540

/** A large amount with grey decimals. Below 1, the decimals are black, because they are the whole amount. */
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
