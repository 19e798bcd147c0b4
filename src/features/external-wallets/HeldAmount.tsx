import { View } from 'react-native'
import { getFiatSymbol } from '@/ui/format/currencies'
import { formatCryptoFraction, formatFiatFraction } from '@/ui/format/numbers'
import { Text } from '@/ui/primitives/Text'
import { colors, figureFont } from '@/ui/tokens'

interface HeldAmountProps {
  balance: string
  /** The value of the balance in `currency`, if it is known. */
  value?: string | number
  currency?: string
}

/** The balance of a token in a wallet, and its value. */
export const HeldAmount = ({ balance, value, currency }: HeldAmountProps) => (
  <View>
    <Text size={17} textAlign="right" numberOfLines={1} style={figureFont}>
      {formatCryptoFraction(balance)}
    </Text>
    {!!value && (
      <Text size={13} textAlign="right" color={colors['grey-60']} style={figureFont}>
        {getFiatSymbol(currency) + formatFiatFraction(value)}
      </Text>
    )}
  </View>
)
