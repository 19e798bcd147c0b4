import { StyleSheet, View } from 'react-native'
import { Dapp } from '@/features/customer/savings/poolsApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { settings } from '@/platform/settings'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { Image } from '@/ui/primitives/Image'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, space } from '@/ui/tokens'

function explanationOf(isWithdrawFlow: boolean, isLido: boolean) {
  const changes =
    'we strive to ensure you always receive the best possible quote, market conditions can fluctuate.'
  if (isWithdrawFlow) {
    return `to withdraw funds from ${isLido ? 'Lido' : 'Angle'} vault. While ${changes} As a result, the amount added to the wallet might differ from both the amount you withdrawn and the initial quote.`
  }
  return isLido
    ? `to buy stETH via Lido. While ${changes} As a result, the amount of stETH you receive might differ from both the amount you pay and the initial quote.`
    : `to add funds to this Angle vault. While ${changes} As a result, the amount added to the vault might differ from both the amount you pay and the initial quote.`
}

/**
 * Explains why the amount received can differ from the amount sent: the money is swapped on the way. The text is about
 * the vault that the customer selected last.
 */
export function DepositedInfoModalContent({ isWithdrawFlow }: { isWithdrawFlow: boolean }) {
  const pool = useMagicWalletStore.use.earnState().pool
  const { SWAP_AGGREGATOR_PAGE } = settings
  return (
    <View style={styles.content}>
      <Text size={17}>
        {'You are using '}
        <TextLink onPress={() => handleOpenLinks(SWAP_AGGREGATOR_PAGE)}>
          {new URL(SWAP_AGGREGATOR_PAGE).hostname}
        </TextLink>
        {` ${explanationOf(isWithdrawFlow, pool?.dapp === Dapp.LIDO)}`}
      </Text>
      {!!pool?.dappLogoUrl && (
        <Image source={{ uri: pool.dappLogoUrl }} width={32} height={32} style={styles.logo} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: space('spacing_10') },
  logo: { borderRadius: calcDesignSize(16) },
})
