import { StyleSheet, View } from 'react-native'
import { supportChat } from '@/platform/supportChat'
import { goBack } from '@/services/navigation/navigate'
import { PageLayout } from '@/ui/layout/PageLayout'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { getImageUrl } from '@/ui/primitives/assets'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors } from '@/ui/tokens'

const stay: PageLayoutButtonProps = {
  text: 'Go back to the app',
  buttonCustomType: 'secondary',
  buttonCustomStyle: { width: calcDesignSize(212) },
  rightIcon: buttonIcon('undo-2', 'blue-50'),
  onPress: goBack,
}

const close: PageLayoutButtonProps = {
  text: 'Close',
  buttonCustomStyle: { flexGrow: 0, flexBasis: calcDesignSize(136), backgroundColor: colors['red-50'] },
  rightIcon: buttonIcon('x'),
  onPress: () => supportChat.open(),
}

/** Tells what is lost with the account. The support team closes it. */
export const CloseAccount = () => (
  <PageLayout headerTitle="Close account" leftButtonProps={stay} rightButtonProps={close} scrollEnabled>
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
