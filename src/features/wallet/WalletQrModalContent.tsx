import { useBottomSheetModal as useSheets } from '@gorhom/bottom-sheet'
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** The QR code of the wallet's address, which another phone can scan. */
export function WalletQrModalContent({ qrCodeUrl }: { qrCodeUrl: string }) {
  const { dismissAll } = useSheets()
  const [hasFailed, setHasFailed] = useState(false)
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text size={20} weight="semi-bold" role="heading">
          Zorvi QR Code
        </Text>
        <Touchable onPress={() => dismissAll()} hitSlop={20} aria-label="Close">
          <Icon name="x" size={calcDesignSize(24)} color={colors['grey-80']} />
        </Touchable>
      </View>
      <View style={styles.frame}>
        {hasFailed ? (
          <Text size={15} color={colors['grey-60']} textAlign="center">
            QR code not available
          </Text>
        ) : (
          <Image
            source={{ uri: qrCodeUrl }}
            contentFit="contain"
            onError={() => setHasFailed(true)}
            accessibilityLabel="QR code of the address"
            style={styles.code}
          />
        )}
      </View>
      <Text size={15} color={colors['grey-60']} textAlign="center" style={styles.text}>
        Scan this QR code with your Wallet to see Zorvi’s details
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    gap: space('spacing_20'),
    padding: calcDesignSize(20),
    paddingBottom: calcDesignSize(48),
  },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignSelf: 'stretch' },
  frame: {
    width: calcDesignSize(232),
    height: calcDesignSize(232),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: calcDesignSize(1),
    borderColor: colors['grey-30'],
    borderRadius: calcDesignSize(20),
    backgroundColor: colors['primary-white'],
  },
  code: { width: calcDesignSize(200), height: calcDesignSize(200) },
  text: { width: '80%' },
})
