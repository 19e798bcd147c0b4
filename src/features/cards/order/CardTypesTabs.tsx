import { ScrollView, StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { CARD_TYPE_LABEL_MAP, type CARD_TYPE } from '@/features/customer/cards/cardModel'
import { KYC_FLOW_ENUMS } from '@/features/customer/identity/kycModel'
import { useKycGuard } from '@/features/kyc/useKycGuard'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'
import { lookOf } from './look'
import { useOrderCardStore, useShowDarkUI } from './orderCardStore'

/** More tabs do not fit, so the row scrolls. */
const FITTING_TABS = 3

interface CardTypesTabsProps {
  types: `${CARD_TYPE}`[]
  canLinkCard: boolean
}

export function CardTypesTabs({ types, canLinkCard }: CardTypesTabsProps) {
  const { canPerformCardActions } = useKycGuard()
  const selectedCardType = useOrderCardStore.use.selectedCardType()
  const setSelectedCardType = useOrderCardStore.use.setSelectedCardType()

  const linkCard = () =>
    canPerformCardActions
      ? navigate(ROUTES.SYNC_IN_PERSON_CARD)
      : navigate(ROUTES.KYC_EXPLANATION, { flow: KYC_FLOW_ENUMS.WEB3_CARD })

  return (
    <ScrollView
      horizontal
      scrollEnabled={types.length + Number(canLinkCard) > FITTING_TABS}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.tabs}
    >
      {types.map(type => (
        <CardTypeTab
          key={type}
          label={CARD_TYPE_LABEL_MAP[type]}
          isSelected={type === selectedCardType}
          onPress={() => setSelectedCardType(type)}
        />
      ))}
      {canLinkCard && <CardTypeTab label={CARD_TYPE_LABEL_MAP.SYNC_CARD} onPress={linkCard} />}
    </ScrollView>
  )
}

interface CardTypeTabProps {
  label: string
  /** Undefined for a tab that only opens another screen. */
  isSelected?: boolean
  onPress: () => void
}

function CardTypeTab({ label, isSelected, onPress }: CardTypeTabProps) {
  const look = lookOf(useShowDarkUI().showDarkUI)
  const isLink = isSelected === undefined
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut}>
      <Touchable role={isLink ? 'button' : 'tab'} aria-selected={isSelected} onPress={onPress}>
        <View style={[styles.tab, { backgroundColor: isSelected ? look.selectedTab : look.tab }]}>
          {isSelected && (
            <Icon name="credit-card" size={calcDesignSize(24)} color={colors['primary-white']} />
          )}
          <Text size={15} color={isSelected ? colors['primary-white'] : look.tabText}>
            {label}
          </Text>
          {isLink && <Icon name="link" size={calcDesignSize(20)} color={colors['grey-70']} />}
        </View>
      </Touchable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: calcDesignSize(-16) },
  tabs: { gap: calcDesignSize(8), paddingHorizontal: calcDesignSize(16) },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(6),
    height: calcDesignSize(36),
    borderRadius: calcDesignSize(18),
    paddingHorizontal: calcDesignSize(12),
  },
})
