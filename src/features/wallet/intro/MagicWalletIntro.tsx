import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ImageBackground } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { StepRow } from '@/ui/rows/StepRow'
import { calcDesignSize, colors } from '@/ui/tokens'
import { styles } from './MagicWalletIntro.styles'
import { useMagicWalletIntro } from './useMagicWalletIntro'

/** Space below the content, so that the button doesn't cover the end of the page. */
const END = calcDesignSize(70)

/** Keeps the text readable over any picture. */
const FADE = ['#FFFFFF00', '#FFFFFFE6', '#FFFFFF'] as const

/** Presents the wallet and creates it. Afterwards invites the customer to link wallets of other apps. */
export function MagicWalletIntro() {
  const {
    headerTitle,
    mainButtonProps,
    isExistingUserFlow,
    list,
    imageDetails: { uri, aspectRatio },
    headline,
    subheadline,
    headerRightChild,
  } = useMagicWalletIntro()
  const { bottom } = useSafeAreaInsets()

  return (
    <PageLayout
      {...(isExistingUserFlow
        ? { modalProps: { boldHeaderTitle: headerTitle, hideCloseButton: true } }
        : { headerTitle })}
      headerRightChild={headerRightChild}
      mainButtonProps={mainButtonProps}
      hideFooterBackground
      scrollEnabled
    >
      <ImageBackground source={{ uri }} contentFit="contain" style={[styles.banner, { aspectRatio }]}>
        {headline && (
          <LinearGradient colors={FADE} style={styles.headlines}>
            <Text size={17} weight="semi-bold">
              {subheadline}
            </Text>
            <Text size={28} weight="semi-bold">
              {headline}
            </Text>
          </LinearGradient>
        )}
      </ImageBackground>
      <ComponentContainer>
        {list.map(({ icon, title, desc }, index) => (
          <StepRow
            key={title}
            index={index}
            length={list.length}
            icon={<Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />}
            title={title}
            desc={desc}
          />
        ))}
      </ComponentContainer>
      <View style={{ height: bottom + END }} />
    </PageLayout>
  )
}
