import { StyleSheet, View } from 'react-native'
import { BannerWithBackground } from '@/ui/images/BannerWithBackground'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { colors, space } from '@/ui/tokens'
import { useAutoBuyOnboarding } from './useAutoBuyOnboarding'

/** Explains recurring buys before the customer sets up the first one. */
export function AutoBuyOnboarding() {
  const { headerTitle, mainButtonProps, steps } = useAutoBuyOnboarding()
  return (
    <PageLayout
      modalProps={{ headerTitle }}
      mainButtonProps={mainButtonProps}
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
}

const styles = StyleSheet.create({ body: { gap: space('spacing_16') } })
