import { StyleSheet, View } from 'react-native'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { Logo } from '@/ui/images/Logo'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize } from '@/ui/tokens'

/** The name and logo of the protocol behind a pool. */
export const ProviderLine = ({ dappName = '', dappLogoUrl }: YieldPool) => (
  <View style={styles.line}>
    <Text size={17} weight="semi-bold">{`Provider ${dappName}`}</Text>
    <Logo uri={dappLogoUrl} size={24} />
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
})
