import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'

export const goToTopUp = () => navigate(ROUTES.MAGIC_WALLET_TOPUP)

/** Replaces the slider while the wallet holds nothing that the pool accepts. */
export const TopupCTA = ({ currency }: { currency: string }) => (
  <Touchable onPress={goToTopUp} style={styles.card}>
    <Icon name="landmark" size={calcDesignSize(24)} color={colors['blue-50']} />
    <View style={styles.texts}>
      <Text size={17} weight="semi-bold">
        Add money before continuing
      </Text>
      <Text size={13} color={colors['grey-60']}>
        {`Your Zorvi Wallet doesn't have any ${currency} balance`}
      </Text>
    </View>
    <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
  </Touchable>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(12),
    padding: calcDesignSize(12),
    borderRadius: calcDesignSize(16),
    backgroundColor: colors['blue-5'],
  },
  texts: { flex: 1, gap: calcDesignSize(2) },
})
