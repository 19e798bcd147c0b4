import { StyleSheet, View } from 'react-native'
import { PageLayout } from '@/ui/layout/PageLayout'
import { getImageUrl } from '@/ui/primitives/assets'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'
import { useCloseAccount } from './useCloseAccount'

/** Explains what the customer loses with the account. */
export const CloseAccount = () => (
  <PageLayout {...useCloseAccount()} scrollEnabled>
    <View style={styles.content}>
      <Image source={{ uri: getImageUrl('borken-heart') }} width={256} height={256} />
      <Text size={20} weight="semi-bold" textAlign="center">
        We’re sad to see you go...
      </Text>
      <Text size={17} textAlign="center">
        Once you close your account you’ll
        <Text size={17} color={colors['blue-50']}>
          {' lose all account settings '}
        </Text>
        including linked wallets, bank accounts, contacts and you’ll have to redo identity verification if you
        reopen an account with us.
      </Text>
    </View>
  </PageLayout>
)

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: calcDesignSize(8),
    marginTop: calcDesignSize(44),
    padding: calcDesignSize(16),
  },
})
