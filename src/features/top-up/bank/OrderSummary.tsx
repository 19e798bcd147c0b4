import { StyleSheet, View } from 'react-native'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { Sum } from '@/ui/labels/Sum'
import { PageLayout } from '@/ui/layout/PageLayout'
import { INFROMATION_MODAL_TYPE } from '@/ui/modals/explanations'
import { InfromationModal } from '@/ui/modals/InfromationModal'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { DashedLine } from '@/ui/rows/DashedLine'
import { Information } from '@/ui/rows/Information'
import { GoBack } from '@/ui/screens/GoBack'
import { colors, figureFont, space } from '@/ui/tokens'
import { isRecord } from '../topUpFlow'
import { BankPaymentSteps } from './BankPaymentSteps'
import { useOrderSummary } from './useOrderSummary'

/** The last look at an order that is paid by bank transfer. */
export function OrderSummary() {
  const { selectedAssets, zorviQuote } = useRouteParams<'OrderSummary'>()
  return isRecord(selectedAssets) && isRecord(zorviQuote) ? <Summary /> : <GoBack />
}

function Summary() {
  const { showInfromationModal, setShowInfromationModal, list, ...summary } = useOrderSummary()
  const { isMagicWalletFlow } = summary
  return (
    <>
      <PageLayout
        headerTitle={summary.headerTitle}
        leftButtonProps={summary.leftButtonProps}
        rightButtonProps={summary.rightButtonProps}
        scrollEnabled
      >
        <View style={styles.body}>
          {isMagicWalletFlow ? (
            <>
              <View style={styles.headline}>
                <Text size={17} color={colors['grey-60']}>
                  You get
                </Text>
                <Sum size={48}>{summary.headerAmount}</Sum>
              </View>
              <ComponentContainerList
                list={list}
                footerChild={
                  <AddLine
                    value={summary.magicWalletAddValue}
                    onInformation={() =>
                      setShowInfromationModal(INFROMATION_MODAL_TYPE.magiceWalletTopUpOnRampAddInfo)
                    }
                  />
                }
              />
            </>
          ) : (
            <View>
              <ComponentContainerList
                labelName="Summary"
                rightButtonLabel="Edit"
                onPressRightButton={summary.onEditPress}
                list={list}
              />
            </View>
          )}
          <BankPaymentSteps
            bankPaymentStepsList={summary.bankPaymentStepsList}
            learnMorePress={summary.learnMorePress}
            selectedStep={summary.selectedStep}
            isMagicWalletFlow={isMagicWalletFlow}
          />
        </View>
      </PageLayout>
      {showInfromationModal && (
        <InfromationModal
          showInfromationModal={showInfromationModal}
          handleDismissModal={() => setShowInfromationModal(null)}
        />
      )}
    </>
  )
}

const AddLine = ({ value, onInformation }: { value: string; onInformation: () => void }) => (
  <>
    <DashedLine customStyle={styles.dashes} />
    <View style={styles.addLine}>
      <View style={styles.label}>
        <Text size={17} color={colors['grey-60']}>
          Add
        </Text>
        <Information onPress={onInformation} />
      </View>
      <Text size={17} weight="medium" textAlign="right" style={styles.value}>
        {value}
      </Text>
    </View>
  </>
)

const styles = StyleSheet.create({
  body: { gap: space('spacing_20'), marginTop: space('spacing_20') },
  headline: { gap: space('spacing_4') },
  dashes: { marginVertical: space('spacing_12') },
  addLine: { flexDirection: 'row', justifyContent: 'space-between', gap: space('spacing_8') },
  label: { flexDirection: 'row', alignItems: 'center', gap: space('spacing_6') },
  value: { ...figureFont, flexShrink: 1 },
})
