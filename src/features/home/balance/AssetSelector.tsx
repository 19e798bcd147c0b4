import { StyleSheet, View } from 'react-native'
import { useHomeStore } from '@/features/customer/home/homeStore'
import type { LinkedAccount } from '@/features/customer/linked-wallets/linkedWalletStore'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { isAllTokens } from './balanceText'

interface AssetSelectorProps {
  onPress: () => void
  selectedAccount: LinkedAccount
}

/** The button above the balance: it names the selected account, and opens the list of accounts. */
export function AssetSelector({ onPress, selectedAccount }: AssetSelectorProps) {
  const isWalletMode = useHomeStore.use.zorviWalletModeOn()
  const account = useMagicWalletStore.use.selectedMagicWalletAccount()
  const ofWallet = {
    logoUrl: ('logoUrl' in account && account.logoUrl) || ('asset' in account && account.asset.logoUrl),
    text: account.accountName,
  }
  const ofLinked = isAllTokens(selectedAccount)
    ? { logoUrl: undefined, text: 'All tokens' }
    : { logoUrl: selectedAccount.logo_url, text: selectedAccount.symbol }
  const { logoUrl, text } = isWalletMode ? ofWallet : ofLinked

  return (
    <Touchable
      style={styles.chip}
      onPress={onPress}
      testID="asset-selector"
      aria-label={`${text ?? ''} Choose an account`}
    >
      {logoUrl ? (
        <View style={styles.logo}>
          <Image source={{ uri: logoUrl }} width={18} height={18} />
        </View>
      ) : (
        !isWalletMode && <Icon name="layers" size={calcDesignSize(18)} color={colors['blue-50']} />
      )}
      <Text size={16} numberOfLines={1} style={styles.text}>
        {text ?? ''}
      </Text>
      <Icon name="chevron-down" size={calcDesignSize(16)} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: calcDesignSize(8),
    maxWidth: '80%',
    paddingHorizontal: calcDesignSize(12),
    paddingVertical: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
  },
  logo: { borderRadius: calcDesignSize(9), overflow: 'hidden' },
  text: { flexShrink: 1 },
})
