import { StyleSheet, View } from 'react-native'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { space } from '@/ui/tokens'
import { DetailTabs } from './DetailTabs'
import { useWalletDetails } from './useWalletDetails'
import { WalletBankDetails } from './WalletBankDetails'
import { WalletCryptoDetails } from './WalletCryptoDetails'

/** How to send money to a wallet from outside: by bank transfer, or on its blockchain. */
export function WalletDetails() {
  const { walletType } = useRouteParams<'WALLET_DETAILS'>()
  const details = useWalletDetails()
  const Tab = details.isBankSelected ? WalletBankDetails : WalletCryptoDetails
  return (
    <PageLayout
      headerTitle="Wallet Details"
      leftButtonProps={details.leftButtonProps}
      hideFooterBackground
      scrollEnabled
    >
      <View style={styles.body}>
        <DetailTabs
          selected={details.selectedDetailType}
          onSelect={details.onWalletDetailsOptionPressHandler}
        />
        <Tab walletType={walletType} />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ body: { gap: space('spacing_20'), marginTop: space('spacing_20') } })
