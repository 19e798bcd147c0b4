import { StyleSheet, View } from 'react-native'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { LargeAmount } from '@/ui/labels/LargeAmount'
import { PageLayout } from '@/ui/layout/PageLayout'
import { INFROMATION_MODAL_TYPE } from '@/ui/modals/explanations'
import { InfromationModal } from '@/ui/modals/InfromationModal'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { TotalLine } from '@/ui/rows/TotalLine'
import { GoBack } from '@/ui/screens/GoBack'
import { colors, space } from '@/ui/tokens'
import { BankPaymentSteps } from './BankPaymentSteps'
import { useOrderSummary } from './useOrderSummary'

/** The review of an order that is paid by bank transfer. */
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
                <LargeAmount size={48}>{summary.headerAmount}</LargeAmount>
              </View>
              <ComponentContainerList
                list={list}
                footerChild={
                  <TotalLine
                    label="Add"
                    value={summary.magicWalletAddValue}
                    onInformationPress={() =>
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

const styles = StyleSheet.create({
  body: { gap: space('spacing_20'), marginTop: space('spacing_20') },
  headline: { gap: space('spacing_4') },
})
