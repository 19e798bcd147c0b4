import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { settings } from '@/platform/settings'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { goBack, navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { trimWalletAddress } from '@/ui/format/numbers'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { Button } from '@/ui/primitives/Button'
import { Icon } from '@/ui/primitives/Icon'
import { TextLink } from '@/ui/primitives/inlineText'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** Tells the customer that nothing in this wallet can be sold, each time the screen gets the focus. */
export function useNoSupportedAssets(address?: string) {
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!address || !isFocused) return
    useBottomSheetModal.getState().showModalWithMessage({
      type: 'warning',
      message: 'No supported assets',
      disableTimer: true,
      customChildren: <NoSupportedAssets address={address} />,
    })
  }, [address, isFocused])
}

function NoSupportedAssets({ address }: { address: string }) {
  const { dismissAll } = useSheets()
  const closeAnd = (goOn: () => unknown) => () => {
    dismissAll()
    goOn()
  }
  return (
    <View style={styles.sheet}>
      <Icon name="coins" size={calcDesignSize(96)} color={colors['grey-50']} strokeWidth={1} />
      <Text size={28} weight="semi-bold" textAlign="center" role="heading">
        No supported assets
      </Text>
      <Text size={17} textAlign="center" color={colors['grey-70']}>
        For now we don’t support any of the assets in your {trimWalletAddress(address)} wallet.{' '}
        <TextLink onPress={closeAnd(() => handleOpenLinks(settings.SOLD_ASSETS_ARTICLE_URL))}>
          See list of supported assets
        </TextLink>
      </Text>
      <View style={styles.buttons}>
        <Button
          type="secondary"
          size="x-small"
          buttonText="Cancel"
          buttonCustomStyle={styles.button}
          onPress={closeAnd(goBack)}
        />
        <Button
          type="primary"
          size="x-small"
          buttonText="Select other wallet"
          buttonCustomStyle={styles.button}
          onPress={closeAnd(() => navigate(ROUTES.WALLET_MODAL))}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'center', gap: space('spacing_16'), padding: space('spacing_16') },
  button: { width: calcDesignSize(152) },
  buttons: { flexDirection: 'row', gap: space('spacing_8'), marginTop: space('spacing_8') },
})
