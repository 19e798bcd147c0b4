import { ActivityIndicator, TextInput as PlatformTextInput, View } from 'react-native'
import Animated, { SlideInRight } from 'react-native-reanimated'
import { keyboard } from '@/platform/keyboard'
import { formatNumber } from '@/ui/format/numbers'
import { PageLayout } from '@/ui/layout/PageLayout'
import { keepCaret } from '@/ui/inputs/keepCaret'
import { limitLength } from '@/ui/inputs/limitLength'
import { removeWhitespace } from '@/ui/inputs/removeWhitespace'
import { Badge } from '@/ui/labels/Badge'
import { getIconUrl, getImageUrl } from '@/ui/primitives/assets'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useWhiteList } from './useWhiteList'
import { styles } from './WhiteList.styles'

const CODE_LENGTH = 8

type Gate = ReturnType<typeof useWhiteList>

/** The page for a customer on the waiting list, and the message that they have been let in. */
export function WhiteList() {
  const gate = useWhiteList()
  return (
    <PageLayout
      headerTitle={gate.headerTitle}
      subtitleChildren={gate.whiteList ? undefined : <Onboarding />}
      mainButtonProps={gate.mainButtonProps}
      scrollEnabled
      contentContainerStyle={styles.high}
    >
      <View style={styles.atFoot}>{gate.whiteList ? <LetIn /> : <Waiting {...gate} />}</View>
    </PageLayout>
  )
}

const Onboarding = () => (
  <View style={styles.subtitle}>
    <Image source={{ uri: getIconUrl('Badge_Master') }} width={24} height={24} />
    <Text size={17} color={colors['grey-70']} style={styles.shrinking}>
      Now onboarding EU customers slowly
    </Text>
  </View>
)

const LetIn = () => (
  <>
    <Text size={28} weight="semi-bold" style={styles.congratulations} role="heading">
      Congratulations, you’ve made it!
    </Text>
    <View style={styles.celebration}>
      <Image source={{ uri: getImageUrl('congratulations') }} width={256} height={256} />
      <Text size={20} weight="semi-bold" textAlign="center" style={styles.over}>
        The wait is over, you can access all our live features
      </Text>
      <Text size={17} textAlign="center">
        Start by connecting your own non-custodial wallet or creating a new one
      </Text>
    </View>
  </>
)

const Waiting = (gate: Gate) => (
  <>
    <View style={styles.place}>
      <Image source={{ uri: getImageUrl('Clock3D') }} width={149} height={149} />
      {gate.isLoading ? (
        <SkeletonPlaceholder styleProps={styles.counting} />
      ) : (
        <Text size={28} weight="semi-bold" textAlign="center" style={styles.position}>
          {`You’re #${formatNumber(gate.counterValue)}`}
        </Text>
      )}
      <Text size={17} textAlign="center" style={styles.promise}>
        We’re working through the queue and will onboard you soon!
      </Text>
    </View>
    <Text size={20} weight="semi-bold" style={styles.heading} role="heading">
      Want to skip the queue?
    </Text>
    <ComponentContainer>
      <Offer
        icon="message-circle"
        title="Tweet at us"
        text="Need an invite? Let us know"
        action="Tweet"
        onPress={gate.onXPress}
      />
    </ComponentContainer>
    <ComponentContainer customStyle={styles.code}>
      {gate.showEnterReferralCode ? (
        <CodeField {...gate} />
      ) : (
        <Offer
          icon="users"
          title="Add referral code"
          text="Right friends in the right places"
          action="Add"
          onPress={() => gate.setShowEnterReferralCode(true)}
        />
      )}
    </ComponentContainer>
  </>
)

interface OfferProps {
  icon: IconName
  title: string
  text: string
  action: string
  onPress: () => void
}

const Offer = ({ icon, title, text, action, onPress }: OfferProps) => (
  <Touchable hitSlop={10} onPress={onPress} style={styles.offer}>
    <Icon name={icon} size={calcDesignSize(24)} color={colors['blue-50']} />
    <View style={styles.offerTexts}>
      <Text size={17} weight="semi-bold">
        {title}
      </Text>
      <Text size={15} color={colors['grey-60']}>
        {text}
      </Text>
    </View>
    <Badge type="large" text={action} textSize={15} color={colors['blue-50']} />
  </Touchable>
)

function CodeField({ referralCode, setReferralCode, redeemCode, isClaimingZorviPass }: Gate) {
  function enter() {
    keyboard.dismiss()
    redeemCode({ code: referralCode })
  }
  return (
    <Animated.View entering={SlideInRight} style={styles.codeRow}>
      <PlatformTextInput
        aria-label="Referral code"
        value={referralCode}
        onChangeText={text => setReferralCode(limitLength(removeWhitespace(text), referralCode, CODE_LENGTH))}
        onChange={keepCaret}
        placeholder="AB12CD34"
        placeholderTextColor={colors['grey-60']}
        cursorColor={colors['primary-black']}
        autoCapitalize="characters"
        autoCorrect={false}
        allowFontScaling={false}
        style={styles.codeInput}
      />
      <Touchable
        aria-label="Enter the code"
        aria-busy={isClaimingZorviPass}
        disabled={isClaimingZorviPass}
        onPress={enter}
        style={styles.enter}
      >
        {isClaimingZorviPass ? (
          <ActivityIndicator size="small" color={colors['primary-white']} />
        ) : (
          buttonIcon('arrow-right')
        )}
      </Touchable>
    </Animated.View>
  )
}
