import { StyleSheet, View } from 'react-native'
import { AFTER_THE_TRANSFER, landsAs, ONLY_EUROS } from '@/features/external-wallets/paying/DepositNotes'
import { isRecord } from '@/services/navigation/isRecord'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { Text } from '@/ui/primitives/Text'
import { GoBack } from '@/ui/screens/GoBack'
import { SkeletonPlaceholder } from '@/ui/skeletons/SkeletonPlaceholder'
import { space } from '@/ui/tokens'
import { BeforeYouSend } from './BeforeYouSend'
import { BicAndAddressRow } from './BicAndAddressRow'
import { DepositBox, depositSkeleton } from './DepositBox'
import { useTransferFromBank } from './useTransferFromBank'

/** Shows the bank account to which the customer sends the money for a top-up or a purchase. */
export function TransferFromBank() {
  const { selectedAssets } = useRouteParams<'TransferFromBank'>()
  return isRecord(selectedAssets) ? <Instructions /> : <GoBack />
}

function Instructions() {
  const { headerTitle, leftButtonProps, rightButtonProps, ...transfer } = useTransferFromBank()
  return (
    <PageLayout
      headerTitle={headerTitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
      scrollEnabled
    >
      <View style={styles.body}>
        <Text size={20} weight="semi-bold" role="heading">
          Before you send
        </Text>
        {transfer.isLoading ? (
          <SkeletonPlaceholder styleProps={depositSkeleton} />
        ) : (
          <>
            <BeforeYouSend bankReferenceId={transfer.bankReferenceId} fullName={transfer.fullName} />
            <Text size={20} weight="semi-bold" role="heading" style={styles.heading}>
              Bank deposit details
            </Text>
            <DepositBox
              rows={transfer.refList}
              footer={
                <BicAndAddressRow
                  label="BIC and Address"
                  value="See details"
                  onPress={transfer.onBICandAddressPressHandler}
                />
              }
              notes={[ONLY_EUROS, landsAs(transfer.cryptoSymbol), ...AFTER_THE_TRANSFER]}
            />
          </>
        )}
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({
  body: { gap: space('spacing_8'), marginTop: space('spacing_20') },
  heading: { marginTop: space('spacing_16') },
})
