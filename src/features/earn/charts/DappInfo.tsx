import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { ProviderLine } from '../ProviderLine'
import { Link } from './Link'

/** The provider of the chosen pool, with links to more information. */
export function DappInfo() {
  const { pool } = useMagicWalletStore.use.earnState()
  const { dappName = '', name = '', ...more } = pool ?? {}
  return (
    <View style={styles.info}>
      <ProviderLine {...pool} />
      {!!more.description && (
        <Text size={15} color={colors['grey-60']}>
          {more.description}
        </Text>
      )}
      <Link label={`${dappName} Protocol`} url={more.websiteUrl ?? ''} />
      <Link label={`${dappName} ${name}`} url={more.poolInfoUrl ?? ''} />
      <Link label={`Learn how ${dappName} generates yield`} url={more.yieldStrategyUrl ?? ''} />
    </View>
  )
}

const styles = StyleSheet.create({ info: { gap: calcDesignSize(12) } })
