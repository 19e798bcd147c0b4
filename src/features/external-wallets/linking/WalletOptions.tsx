import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { calcDesignSize } from '@/ui/tokens'
import { Option } from './Option'
import { useWalletOptions } from './useWalletOptions'

/** Asks whether the customer already has a wallet in another app. */
export function WalletOptions() {
  const { headerTitle, linkWallet, getWallet } = useWalletOptions()
  return (
    <PageLayout headerTitle={headerTitle} scrollEnabled>
      <View style={styles.options}>
        <Option
          title="Use my existing wallet"
          subtitle="Paste an address or connect to your mobile wallet app"
          showOptionsIcons
          onPress={linkWallet}
        />
        <Option
          title="I don't have a wallet"
          subtitle="Create a brand new wallet to buy and send crypto from"
          onPress={getWallet}
        />
      </View>
    </PageLayout>
  )
}

const styles = StyleSheet.create({ options: { gap: calcDesignSize(8) } })
