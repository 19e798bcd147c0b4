import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, figureFont } from '@/ui/tokens'

/** The bank account that receives a payout: the holder above the IBAN. */
export const BankAccount = ({ holder, iban }: { holder: string; iban: string }) => (
  <View style={styles.account}>
    <Line text={holder} />
    <View style={styles.number}>
      <Icon name="landmark" size={calcDesignSize(16)} color={colors['grey-60']} />
      <Line text={iban} />
    </View>
  </View>
)

const Line = ({ text }: { text: string }) => (
  <Text size={17} weight="medium" color={colors['grey-90']} textAlign="right" style={figureFont}>
    {text}
  </Text>
)

const styles = StyleSheet.create({
  account: { alignItems: 'flex-end', gap: calcDesignSize(4) },
  number: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(4) },
})
