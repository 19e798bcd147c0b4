import { StyleSheet, View } from 'react-native'
import type { TransactionSource } from '@/features/transactions/transactionSteps'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** For money sent from the Zorvi wallet. */
export const instantTransfer: TransactionSource = { icon: 'send', title: 'Zorvi Transfer', eta: 'Instant' }

/** For crypto received from a wallet outside the app. */
export const cryptoDeposit: TransactionSource = {
  icon: 'wallet',
  title: 'Crypto deposit',
  eta: 'Arrives in seconds',
}

/** The header of the payment details: the payment method, and how long it takes. */
export const TransferHead = ({ icon, title, eta }: TransactionSource) => (
  <View style={styles.head}>
    <View style={styles.line}>
      <Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />
      <View style={styles.texts}>
        <Text size={17} weight="semi-bold">
          {title}
        </Text>
        <Text size={15} color={colors['grey-60']}>
          {eta}
        </Text>
      </View>
    </View>
    <View style={styles.rule} />
  </View>
)

const styles = StyleSheet.create({
  head: { gap: space('spacing_16'), marginBottom: space('spacing_16') },
  line: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_10') },
  texts: { flexShrink: 1 },
  rule: { width: '96%', height: 1, alignSelf: 'flex-end', backgroundColor: colors['grey-20'] },
})
