import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKycStore } from '@/features/kyc/kycStore'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { PageLayout } from '@/ui/layout/PageLayout'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { colors, space } from '@/ui/tokens'
import { WalletDetailsType } from '../walletTypes'
import { DetailTabs } from './DetailTabs'
import { WalletBankDetails } from './WalletBankDetails'
import { WalletCryptoDetails } from './WalletCryptoDetails'

const back = {
  text: 'Back',
  leftIcon: buttonIcon('chevron-left', 'grey-90'),
  buttonTextColor: colors['grey-90'],
  onPress: goBack,
}

/** How money gets into a wallet from outside: by bank, or on its chain. */
export function WalletDetails() {
  const { walletType } = useRouteParams<'WALLET_DETAILS'>()
  const isVerified = useKycStore.use.userKycInfo()?.status === 'VERIFIED'
  const [shown, setShown] = useState<string>(isVerified ? WalletDetailsType.BANK : WalletDetailsType.CRYPTO)
  const Tab = shown === WalletDetailsType.BANK ? WalletBankDetails : WalletCryptoDetails
  return (
    <PageLayout headerTitle="Wallet Details" leftButtonProps={back} hideFooterBackground scrollEnabled>
      <View style={styles.body}>
        <DetailTabs selected={shown} onSelect={setShown} />
        <Tab walletType={walletType} />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ body: { gap: space('spacing_20'), marginTop: space('spacing_20') } })
