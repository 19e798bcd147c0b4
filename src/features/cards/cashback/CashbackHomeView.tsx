import { StyleSheet, View } from 'react-native'
import { TransactionListFlow } from '@/features/customer/transactions/transactionModel'
import { RecentTransfers } from '@/features/transactions/list/RecentTransfers'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { widthInDigits } from '@/ui/labels/fittingSize'
import { Icon } from '@/ui/primitives/Icon'
import { IconCircle } from '@/ui/primitives/IconCircle'
import { Text } from '@/ui/primitives/Text'
import { CellItem } from '@/ui/rows/CellItem'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { Summary } from '@/ui/rows/Summary'
import { AmountSkeleton } from '@/ui/skeletons/AmountSkeleton'
import { calcDesignSize, colors } from '@/ui/tokens'
import { CalendarProgressIndicator } from './CalendarProgressIndicator'
import { limitProgress, moneyText, signOf } from './cashbackFigures'
import type { useMagicWalletCashback } from './useMagicWalletCashback'

const SHOWN = 3

type CashbackHomeViewProps = Pick<
  ReturnType<typeof useMagicWalletCashback>,
  | 'magicWalletCashback'
  | 'withdrawals'
  | 'areWithdrawalsLoading'
  | 'showCashbackBoostFlame'
  | 'handleShowCashbackBoostFlame'
  | 'userHasCashbackBoost'
  | 'openRewards'
> & { explain: () => void }

const icon = (name: 'hand-coins' | 'users') => (
  <Icon name={name} size={calcDesignSize(24)} color={colors['primary-white']} />
)

const unknown = <AmountSkeleton width={72} height={16} />

/** The cashback earned, the way to earn more, and the latest withdrawals. */
export function CashbackHomeView({
  magicWalletCashback: { cashbackBalance: balance, cashbackInfo: info },
  withdrawals,
  areWithdrawalsLoading,
  showCashbackBoostFlame,
  handleShowCashbackBoostFlame,
  userHasCashbackBoost,
  openRewards,
  explain,
}: CashbackHomeViewProps) {
  const { maxEarnAmountPerMonth: limit } = info
  const isAboveLimit = Number(balance?.lastMonthEarnedAmount ?? 0) > Number(limit)
  return (
    <>
      <View style={styles.tiles}>
        <Summary
          icon={icon('hand-coins')}
          value={moneyText(balance, balance?.allTimeEarnedAmount)}
          customValueChild={balance ? undefined : unknown}
          label="All time earned"
        />
        <Summary
          customIcon={<CalendarProgressIndicator progress={limitProgress(balance, info)} size={40} />}
          customValueChild={
            balance ? (
              <EarnedOfLimit
                earned={moneyText(balance, balance.lastMonthEarnedAmount)}
                limit={limit ? ` of ${signOf(balance)}${Number(limit)}` : ''}
                hasFlame={showCashbackBoostFlame}
                isBesideButton={isAboveLimit}
              />
            ) : (
              unknown
            )
          }
          onInfromationPress={isAboveLimit ? explain : undefined}
          label="Earned this month"
          onPress={userHasCashbackBoost && handleShowCashbackBoostFlame}
        />
      </View>
      {userHasCashbackBoost && (
        <ComponentContainer handleBorderAndSpacing>
          <CellItem
            index={0}
            length={1}
            handleBorderAndSpacing
            customImageChild={<IconCircle background="blue-50">{icon('users')}</IconCircle>}
            title="Get more cashback"
            subtitle="Invite friends and increase your monthly limit"
            onItemPress={openRewards}
          />
        </ComponentContainer>
      )}
      <View style={styles.withdrawals}>
        <RecentTransfers
          headerTitle="Withdrawals"
          headerCtaText={withdrawals.length > SHOWN ? 'See all' : null}
          headerOnPressCta={() => navigate(ROUTES.MAGIC_WALLET_CASHBACK_TRANSACTIONS)}
          transactions={withdrawals.slice(0, SHOWN)}
          flow={TransactionListFlow.CASHBACK_LIST}
          isLoading={areWithdrawalsLoading}
          emptyListMessage="Your withdrawals will appear here"
        />
      </View>
    </>
  )
}

interface EarnedOfLimitProps {
  earned: string
  limit: string
  hasFlame: boolean
  isBesideButton: boolean
}

/** The room on a tile's line, and how much of it each icon takes. The unit is explained at `fittingSize`. */
const ROOM = { line: 212, flame: 36, button: 42 }
/** Text size of the limit, relative to the earned amount beside it. */
const LIMIT_SIZE = 0.65

/** Shrinks both texts so that they fit on one line, however much was earned. */
function EarnedOfLimit({ earned, limit, hasFlame, isBesideButton }: EarnedOfLimitProps) {
  const room = ROOM.line - (hasFlame ? ROOM.flame : 0) - (isBesideButton ? ROOM.button : 0)
  const size = Math.min(20, room / (widthInDigits(earned) + widthInDigits(limit) * LIMIT_SIZE))
  return (
    <View style={styles.month}>
      <Text size={size} weight="semi-bold" numberOfLines={1}>
        {earned}
        <Text size={size * LIMIT_SIZE} color={colors['grey-60']}>
          {limit}
        </Text>
      </Text>
      {hasFlame && <Icon name="flame" size={calcDesignSize(16)} color={colors['orange-50']} />}
    </View>
  )
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', justifyContent: 'space-between', marginTop: calcDesignSize(28) },
  month: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(4), flexShrink: 1 },
  withdrawals: { marginTop: calcDesignSize(28) },
})
