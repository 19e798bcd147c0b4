import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'

/** Shows instead of the balance while no wallet is linked. */
export const ExistingUserWithNoCryptoWalletCTA = () => (
  <View style={styles.block}>
    <View style={styles.pill}>
      <Icon name="wallet" size={calcDesignSize(18)} color={colors['grey-60']} />
      <Text size={16}>No connected wallet</Text>
    </View>
    <Button
      type="primary"
      size="small"
      buttonText="Connect wallet"
      buttonCustomStyle={styles.button}
      rightIcon={buttonIcon('link')}
      onPress={() => navigate(ROUTES.SELECT_WALLET, { requiredNewWalletFlow: true })}
    />
  </View>
)

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: calcDesignSize(24), paddingVertical: calcDesignSize(8) },
  // With the usual width of a small button the text would wrap.
  button: { width: 'auto', paddingHorizontal: calcDesignSize(20) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(8),
    paddingHorizontal: calcDesignSize(12),
    paddingVertical: calcDesignSize(8),
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
  },
})
