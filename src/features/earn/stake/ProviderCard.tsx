import { StyleSheet, View } from 'react-native'
import type { YieldPool } from '@/features/customer/savings/poolsApi'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ProviderLine } from '../ProviderLine'

/** The provider of the pool. */
export const ProviderCard = ({ pool, learnMore }: { pool: YieldPool; learnMore: () => void }) => (
  <ComponentContainer>
    <View style={styles.line}>
      <ProviderLine {...pool} />
      <TextLink size={15} onPress={learnMore}>
        Learn more
      </TextLink>
    </View>
    {!!pool.description && (
      <Text size={15} color={colors['grey-60']} style={styles.description}>
        {pool.description}
      </Text>
    )}
  </ComponentContainer>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  description: { marginTop: calcDesignSize(12) },
})
