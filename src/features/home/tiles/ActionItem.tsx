import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { usePressWhenLoaded } from '@/features/customer/waiting/usePressWhenLoaded'
import { WaitListProductStatusEnum } from '@/features/rewards/waitlist/waitlistFlows'
import { analytics } from '@/services/analytics/analytics'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { Icon } from '@/ui/primitives/Icon'
import { IconCircle } from '@/ui/primitives/IconCircle'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { Squircle } from '@/ui/rows/Squircle'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { ActionTile } from './actionTile'

function openWaitlist(flow: ActionTile['flow']) {
  analytics.captureEvent({ eventName: `Waitlist - ${flow} - Clicked` })
  navigate(ROUTES.Waitlist, { flow })
}

/** A large tile that opens one of the app's products, or the waitlist for it. */
export function ActionItem({
  title,
  subtitle,
  icon,
  flow,
  status,
  isLoading,
  isDisabled,
  requires,
  ...tile
}: ActionTile) {
  const { press, isWaiting } = usePressWhenLoaded({
    requires,
    onPress: tile.onPress ?? (() => openWaitlist(flow)),
  })
  const isBusy = isLoading || isWaiting
  return (
    <Touchable
      style={styles.tile}
      onPress={() => void press()}
      disabled={isBusy || isDisabled}
      aria-busy={isBusy}
      testID={`action-${title}`}
    >
      <Squircle />
      {isBusy ? (
        <ActivityIndicator size="small" color={colors['blue-50']} style={styles.spinner} />
      ) : (
        <>
          <View style={styles.line}>
            <View style={styles.texts}>
              <Text size={17} weight="semi-bold">
                {title}
              </Text>
              <Text size={15} color={colors['grey-60']}>
                {subtitle}
              </Text>
            </View>
            <Icon name="arrow-up-right" size={calcDesignSize(16)} color={colors['grey-50']} />
          </View>
          <View style={[styles.line, styles.foot]}>
            <IconCircle background="blue-50">{icon}</IconCircle>
            {status === WaitListProductStatusEnum.SOON && <SoonMark />}
          </View>
        </>
      )}
    </Touchable>
  )
}

const SoonMark = () => (
  <View style={styles.soon}>
    <View style={styles.dot} />
    <Text size={15} color={colors['blue-50']}>
      Soon
    </Text>
  </View>
)

const styles = StyleSheet.create({
  tile: {
    width: '48.6%',
    height: calcDesignSize(174),
    padding: calcDesignSize(16),
    justifyContent: 'space-between',
  },
  spinner: { flex: 1 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  texts: { width: '80%', gap: calcDesignSize(2) },
  foot: { alignItems: 'center' },
  soon: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(6),
    paddingHorizontal: calcDesignSize(10),
    paddingVertical: calcDesignSize(4),
    borderRadius: calcDesignSize(14),
    backgroundColor: colors['blue-5'],
  },
  dot: {
    width: calcDesignSize(6),
    height: calcDesignSize(6),
    borderRadius: calcDesignSize(3),
    backgroundColor: colors['blue-50'],
  },
})
