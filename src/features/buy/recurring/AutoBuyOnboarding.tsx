import { StyleSheet, View } from 'react-native'
import { leaveFor } from '@/services/navigation/leaveFor'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { BannerWithBackground } from '@/ui/images/BannerWithBackground'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { colors, space } from '@/ui/tokens'

const steps: { icon: IconName; title: string; desc: string }[] = [
  {
    icon: 'wallet',
    title: 'Choose a wallet',
    desc: 'Select from your connected wallets, this will be the destination for your tokens',
  },
  {
    icon: 'coins',
    title: 'Pick a token on compatible chains',
    desc: 'Any of our available tokens can be selected, as long as they’re compatible with your wallet',
  },
  {
    icon: 'landmark',
    title: 'Set up your bank transfer',
    desc: 'In your bank app, configure a recurring bank transfer to Zorvi with your dedicated reference',
  },
]

const begin = () => leaveFor(() => navigate(ROUTES.AutoBuySelectWallet))

/** What a recurring buy is, before somebody sets up the first one. */
export const AutoBuyOnboarding = () => (
  <PageLayout
    modalProps={{ headerTitle: 'How to set-up recurring buys' }}
    mainButtonProps={{
      text: 'Set up recurring buy',
      type: 'primary',
      rightIcon: buttonIcon('arrow-right'),
      onPress: begin,
    }}
    hideFooterBackground
    scrollEnabled
  >
    <View style={styles.body}>
      <BannerWithBackground
        image={getImageUrl('auto-buy-no-bg')}
        description="Autopilot for crypto purchases"
        step={0}
      />
      <Text size={17} color={colors['grey-60']}>
        Set up a recurring transfer from your bank account and we’ll convert it to crypto. Your individual
        crypto purchases are not affected.
      </Text>
      <View>
        <ComponentContainer>
          {steps.map(({ icon, ...step }, index) => (
            <StepRow
              key={icon}
              {...step}
              index={index}
              length={steps.length}
              icon={<Icon name={icon} color={colors['blue-50']} />}
            />
          ))}
        </ComponentContainer>
      </View>
    </View>
  </PageLayout>
)

const styles = StyleSheet.create({ body: { gap: space('spacing_16') } })
