import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { StyleSheet, View } from 'react-native'
import type { LimitBoost, PercentageBoost } from '@/features/customer/cards/cashbackApi'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { settings } from '@/platform/settings'
import { ProgressBarDots } from '@/ui/animated/ProgressBarDots'
import { formatDate } from '@/ui/format/dates'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { GrabHandle } from '@/ui/modals/GrabHandle'
import { Button } from '@/ui/primitives/Button'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { calcDesignSize, colors } from '@/ui/tokens'
import { periodProgress, signOf } from './cashbackFigures'

export const openCashbackTerms = () =>
  void handleOpenLinks(`${settings.WEBSITE_ADDRESS}terms-and-conditions#cashback-eligible-transactions`)

/** Explains the monthly cashback limit and the boosts that raise it. `showModalWithComponent` shows it. */
export function CashbackBoostModal({ onButtonPress }: { onButtonPress: () => void }) {
  const { cashbackInfo, cashbackBalance, cashbackBoosts } = useMagicWalletStore.use.magicWalletCashback()
  const { dismissAll } = useSheets()
  const { maxEarnAmountPerMonth: limit } = cashbackInfo
  const { limitBoosts = [], percentageBoosts = [] } = cashbackBoosts ?? {}

  function openTerms() {
    dismissAll()
    openCashbackTerms()
  }

  return (
    <View style={styles.sheet}>
      <GrabHandle />
      <View style={styles.limits}>
        <ComponentContainer labelName="Cashback Limits" {...titleOnly}>
          <Text size={17} color={colors['grey-70']}>
            {!!limit && `Your current cashback limit is ${signOf(cashbackBalance)}${limit} per month. `}
            {'Read more about cashback limits in our '}
            <TextLink onPress={openTerms}>T&Cs</TextLink>
          </Text>
        </ComponentContainer>
      </View>
      {limitBoosts.length + percentageBoosts.length > 0 && (
        <Text size={20} weight="semi-bold" style={styles.heading} role="heading">
          Boosts
        </Text>
      )}
      {limitBoosts.length > 0 && (
        <ComponentContainer customStyle={styles.boosts}>
          {limitBoosts.map((boost, index) => (
            <BoostRowItem key={`${boost.stickerId}-${index}`} boost={boost} type="limit" />
          ))}
        </ComponentContainer>
      )}
      {percentageBoosts.length > 0 && (
        <ComponentContainer customStyle={styles.boosts}>
          {percentageBoosts.map((boost, index) => (
            <BoostRowItem key={`${boost.stickerId}-${index}`} boost={boost} type="percentage" />
          ))}
        </ComponentContainer>
      )}
      <Button
        type="primary"
        size="large"
        buttonText="Get more cashback"
        buttonTextSize={17}
        rightIcon={buttonIcon('arrow-right')}
        onPress={onButtonPress}
        buttonCustomStyle={styles.button}
      />
    </View>
  )
}

type BoostRowItemProps = { type: 'limit'; boost: LimitBoost } | { type: 'percentage'; boost: PercentageBoost }

/** What a boost adds, and how much of its period has passed. */
export function BoostRowItem({ type, boost }: BoostRowItemProps) {
  const { cashbackBalance } = useMagicWalletStore.use.magicWalletCashback()
  const { startDate, endDate } = boost
  return (
    <View style={styles.row}>
      <Text size={17} weight="semi-bold">
        {type === 'limit' ? `${signOf(cashbackBalance)}${boost.limit}` : `+${boost.percentage}%`}
      </Text>
      <View style={styles.period}>
        <Text size={13} color={colors['grey-60']}>
          {formatDate(startDate, 'DD MMM')}
        </Text>
        <ProgressBarDots
          steps={1}
          currentStep={periodProgress(startDate, endDate)}
          width={calcDesignSize(82)}
          height={calcDesignSize(4)}
          dotDiameter={calcDesignSize(10)}
          stepToStepAnimationDuration={1000}
          backgroundBarStyle={styles.empty}
          filledBarStyle={styles.filled}
          backgroundDotStyle={styles.empty}
          filledDotStyle={styles.filled}
        />
        <Text size={13} color={colors['grey-60']}>
          {formatDate(endDate, 'DD MMM')}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { padding: calcDesignSize(16), paddingBottom: calcDesignSize(32) },
  limits: { marginTop: calcDesignSize(16) },
  heading: { marginTop: calcDesignSize(28) },
  boosts: { gap: calcDesignSize(16) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  period: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  empty: { backgroundColor: colors['blue-10'] },
  filled: { backgroundColor: colors['blue-50'] },
  button: { marginTop: calcDesignSize(28) },
})
