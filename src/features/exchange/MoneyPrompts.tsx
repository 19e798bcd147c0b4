import { StyleSheet, View } from 'react-native'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors } from '@/ui/tokens'

interface PromptProps {
  icon: IconName
  title: string
  description: string
  onPress: () => void
}

/** Says why the customer can't continue here, and opens the screen that solves it. */
const Prompt = ({ icon, title, description, onPress }: PromptProps) => (
  <ComponentContainer>
    <Touchable onPress={onPress} style={styles.row}>
      <Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />
      <View style={styles.texts}>
        <Text size={17} weight="semi-bold">
          {title}
        </Text>
        <Text size={15} color={colors['grey-60']}>
          {description}
        </Text>
      </View>
      <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['grey-50']} />
    </Touchable>
  </ComponentContainer>
)

const DOLLARS_ONLY = 'Trading is only supported with your USDC or USDT balance'

export const TopupCTA = () => (
  <Prompt
    icon="plus"
    title="Add money before continuing"
    description="Your Zorvi Wallet doesn’t have any USD balance"
    onPress={() => navigate(ROUTES.MAGIC_WALLET_TOPUP)}
  />
)

export const ExchangeEurToUsdCTA = () => (
  <Prompt
    icon="arrow-right-left"
    title="Exchange your EUR to USD"
    description={DOLLARS_ONLY}
    onPress={() => navigate(ROUTES.MAGIC_WALLET_EXCHANGE)}
  />
)

export const ExchangeUsdaToUsdcCTA = () => (
  <Prompt
    icon="arrow-right-left"
    title="Exchange your USDA to USDC"
    description={DOLLARS_ONLY}
    onPress={() => navigate(ROUTES.MAGIC_WALLET_EXCHANGE)}
  />
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  texts: { flex: 1, gap: calcDesignSize(4) },
})
