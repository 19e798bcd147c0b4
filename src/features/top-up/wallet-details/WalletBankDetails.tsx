import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { AFTER_THE_TRANSFER, landsAs, ONLY_EUROS } from '@/features/external-wallets/paying/DepositNotes'
import { trimWalletAddress } from '@/ui/format/numbers'
import { ListItem } from '@/ui/lists/ListItem'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { calcDesignSize, colors, space } from '@/ui/tokens'
import { BeforeYouSend } from '../bank/BeforeYouSend'
import { DepositBox } from '../bank/DepositBox'
import type { WalletType } from '../walletTypes'
import { useWalletBankDetails } from './useWalletBankDetails'

/** The customer's own bank account for euros, once they are verified. */
export function WalletBankDetails({ walletType }: { walletType?: keyof typeof WalletType }) {
  const {
    pendingTransferAssetSymbol: symbol,
    pendingTransferDestinationAddress: address,
    ...bank
  } = useWalletBankDetails({ walletType })
  return (
    <>
      {!!symbol && !!address && (
        <ComponentContainer customStyle={styles.card}>
          <ListItem
            type="content"
            title="You have a pending order"
            subtitle={`Your transfer will land as ${symbol} on \n${trimWalletAddress(address)}`}
            leftChild={<Icon name="hourglass" size={calcDesignSize(24)} color={colors['yellow-60']} />}
            onPress={bank.onPendingTransferPressHandler}
            testID="pending-order"
          />
        </ComponentContainer>
      )}
      {!bank.isKYCVerified && (
        <Animated.View entering={FadeIn} exiting={FadeOut}>
          <ComponentContainer customStyle={styles.card}>
            <ListItem
              type="content"
              title="Verify your identity"
              subtitle="In order to view your bank details"
              showArrow
              onPress={bank.goToKycForm}
            />
          </ComponentContainer>
        </Animated.View>
      )}
      {bank.isKYCVerified && (
        <View>
          <Text size={20} weight="semi-bold" role="heading">
            Before you send
          </Text>
          <BeforeYouSend bankReferenceId={bank.bankReferenceId} fullName={bank.fullName} />
        </View>
      )}
      <View style={styles.section}>
        <Text size={20} weight="semi-bold" role="heading">
          Bank deposit details
        </Text>
        <DepositBox
          rows={bank.refList}
          notes={[
            { icon: 'banknote', text: 'Minimum is €1' },
            ONLY_EUROS,
            landsAs(bank.cryptoSymbol),
            ...AFTER_THE_TRANSFER,
          ]}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  card: { marginTop: 0 },
  section: { gap: space('spacing_8') },
})
