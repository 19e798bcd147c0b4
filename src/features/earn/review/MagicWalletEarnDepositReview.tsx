import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { useReviewOpening } from '@/features/wallet/review/useReviewOpening'
import { isRecord } from '@/services/navigation/isRecord'
import type { LayoutRouteParams } from '@/services/navigation/routeParams'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { Badge } from '@/ui/labels/Badge'
import { PageLayout } from '@/ui/layout/PageLayout'
import { InfromationModal } from '@/ui/modals/InfromationModal'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { DashedLine } from '@/ui/rows/DashedLine'
import { Information } from '@/ui/rows/Information'
import { titleOnly } from '@/ui/rows/SectionHeader'
import { GoBack } from '@/ui/screens/GoBack'
import { calcDesignSize, colors, figureFont, space } from '@/ui/tokens'
import type { YieldEstimate } from '../estimateApi'
import { useMagicWalletEarnDepositReview } from './useMagicWalletEarnDepositReview'

type Params = { estimatedData?: YieldEstimate; flow?: string } & LayoutRouteParams

const hasEstimate = ({ estimatedData }: Params) =>
  isRecord(estimatedData) && !!useMagicWalletStore.getState().earnState.pool

/** The review of a deposit or of a withdrawal. A link has nothing to review, so the page goes back. */
export function MagicWalletEarnDepositReview() {
  const opening = useReviewOpening<Params>(useRouteParams<'MAGIC_WALLET_EARN_DEPOSIT_REVIEW'>(), hasEstimate)
  return opening ? <Review key={opening.id} /> : <GoBack />
}

function Review() {
  const screen = useMagicWalletEarnDepositReview()
  const { isWithdrawFlow } = screen
  return (
    <>
      <PageLayout
        headerTitle={screen.headerTitle}
        leftButtonProps={screen.leftButtonProps}
        rightButtonProps={screen.rightButtonProps}
        contextualNavInfo={screen.volatileMessage}
        scrollEnabled
      >
        <ComponentContainerList
          labelName="Summary"
          {...titleOnly}
          list={screen.depositInfoList}
          footerChild={<Total {...screen} />}
        />
        <View style={styles.lines}>
          <Line icon="clock">
            {isWithdrawFlow ? 'Balance goes back to your wallet' : 'Withdraw any time'}
          </Line>
          {!isWithdrawFlow && <Line icon="shield-check">{`Provider is ${screen.provider} Protocol`}</Line>}
          {screen.isToken && (
            <Line icon="info" onPress={screen.showPriceDifferenceModal}>
              <Text size={15} color={colors['blue-50']}>
                Price difference
              </Text>
              {` expected when ${isWithdrawFlow ? 'withdrawing' : 'depositing'} in an ${screen.currency} Vault`}
            </Line>
          )}
        </View>
        <View style={styles.end} />
      </PageLayout>
      {screen.showInfromationModal && (
        <InfromationModal
          modalContent={screen.showInfromationModal}
          handleDismissModal={() => screen.setShowInfromationModal(undefined)}
          customStyle={styles.information}
        />
      )}
    </>
  )
}

type TotalProps = Pick<
  ReturnType<typeof useMagicWalletEarnDepositReview>,
  'isWithdrawFlow' | 'totalDeposited' | 'totalDepositedSubValue' | 'badgeValue' | 'onTotalInformationPress'
>

const Total = (total: TotalProps) => (
  <>
    <DashedLine customStyle={styles.dashes} />
    <View style={styles.total}>
      <View style={styles.label}>
        <Text size={17} color={colors['grey-60']}>
          {total.isWithdrawFlow ? 'Withdrawn' : 'Deposited'}
        </Text>
        <Information onPress={total.onTotalInformationPress} />
      </View>
      <View style={styles.values}>
        <Text size={17} weight="medium" textAlign="right" style={figureFont} testID="vault-total">
          {total.totalDeposited}
        </Text>
        {!!total.totalDepositedSubValue && (
          <Text size={15} color={colors['grey-70']} textAlign="right">
            {total.totalDepositedSubValue}
          </Text>
        )}
        <Badge
          type="large"
          text={total.badgeValue}
          textSize={15}
          color={colors['green-60']}
          backgroundColor={colors['green-10']}
        />
      </View>
    </View>
  </>
)

const Line = ({ icon, onPress, children }: { icon: IconName; onPress?: () => void; children: ReactNode }) => (
  <Touchable onPress={onPress} style={styles.line}>
    <Icon name={icon} size={calcDesignSize(20)} color={colors['grey-60']} />
    <Text size={15} color={colors['grey-60']} style={styles.lineText}>
      {children}
    </Text>
  </Touchable>
)

const styles = StyleSheet.create({
  dashes: { marginVertical: space('spacing_12') },
  total: { flexDirection: 'row', justifyContent: 'space-between', gap: space('spacing_8') },
  label: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: space('spacing_4') },
  values: { flexShrink: 1, alignItems: 'flex-end', gap: space('spacing_4') },
  lines: { gap: space('spacing_12'), marginTop: space('spacing_16'), paddingHorizontal: space('spacing_4') },
  line: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_8') },
  lineText: { flex: 1 },
  end: { height: calcDesignSize(86) },
  information: { top: '25%' },
})
