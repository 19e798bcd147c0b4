import { View } from 'react-native'
import { ComponentContainerList } from '@/ui/rows/ComponentContainerList'
import { amountWithSymbol, detailDate, formatOf, headline, MISSING } from '../common/detailTexts'
import { DetailsPage, Headline } from '../common/DetailsPage'
import { InstantTransfer } from '../common/InstantTransfer'
import { TotalLine } from '../common/TotalLine'
import { TransactionSteps } from '../common/TransactionSteps'
import { TRANSACTION_CLIENT_STATUS_INDEX, useMagicWithdrawDetails } from './useMagicWithdrawDetails'

/** Money sent to an address outside the app. */
export function MagicWithdrawDetails() {
  const details = useMagicWithdrawDetails()
  const { transactionInfo } = details
  const { mainAmount, mainAmountAsset } = transactionInfo
  const total = mainAmount
    ? `-${amountWithSymbol(mainAmount, mainAmountAsset?.symbol, formatOf(transactionInfo))}`
    : MISSING

  return (
    <DetailsPage headerTitle={details.headerTitle} scrollViewRef={details.scrollViewRef}>
      <Headline amount={headline('-', transactionInfo)} date={detailDate(transactionInfo.createdAt)} />
      <TransactionSteps
        TransactionStepsList={details.transactionSteps}
        selectedStep={TRANSACTION_CLIENT_STATUS_INDEX[details.currentStep]}
        status={transactionInfo.transactionStepsStatus}
        transaction={transactionInfo}
        hideLearnMore
      />
      <View>
        <ComponentContainerList
          labelName="Payment details"
          rightButtonLabel=" "
          onPressRightButton={() => {}}
          headerChild={<InstantTransfer />}
          list={details.transactionInfoFirstList}
        />
      </View>
      <ComponentContainerList list={details.paymentDetailsList} footerChild={<TotalLine value={total} />} />
    </DetailsPage>
  )
}
