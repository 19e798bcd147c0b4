import { useBottomSheetModal } from '@gorhom/bottom-sheet'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Image } from '@/ui/primitives/Image'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** The address to pay to, for a wallet on another device. */
export function QrCodeSheet({ address }: { address: string }) {
  const { dismissAll } = useBottomSheetModal()
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text size={17} color={colors['grey-80']} role="heading">
          Zorvi QR Code
        </Text>
        <Touchable aria-label="Close" hitSlop={20} onPress={() => dismissAll()} testID="close-qr-code">
          <Icon name="x" size={calcDesignSize(24)} color={colors['grey-80']} />
        </Touchable>
      </View>
      <View style={styles.frame}>
        <Image source={{ uri: address }} width={200} height={200} />
      </View>
      <Text size={17} textAlign="center" color={colors['grey-70']}>
        Scan this QR code with your Wallet to see Zorvi’s details
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: space('spacing_20'),
    width: '100%',
    padding: space('spacing_16'),
    paddingBottom: space('spacing_24'),
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
  },
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: calcDesignSize(232),
    height: calcDesignSize(232),
    borderRadius: calcDesignSize(20),
    borderWidth: calcDesignSize(0.5),
    borderColor: colors['grey-20'],
    backgroundColor: colors['primary-white'],
  },
})
