import { useBottomSheetModal } from '@gorhom/bottom-sheet'
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors, space } from '@/ui/tokens'

/** The address to pay to, for a wallet on another device. */
export function QrCodeSheet({ address }: { address: string }) {
  const { dismissAll } = useBottomSheetModal()
  const [hasFailed, setHasFailed] = useState(false)
  return (
    <View style={styles.sheet}>
      <View style={styles.header}>
        <Text size={17} color={colors['grey-80']} role="heading">
          Zorvi QR Code
        </Text>
        <Touchable aria-label="Close" hitSlop={20} onPress={() => dismissAll()}>
          <Icon name="x" size={calcDesignSize(24)} color={colors['grey-80']} />
        </Touchable>
      </View>
      <View style={styles.frame}>
        {hasFailed ? (
          <Text size={15} textAlign="center" color={colors['grey-60']}>
            QR code not available
          </Text>
        ) : (
          <Image
            source={{ uri: address }}
            contentFit="contain"
            onError={() => setHasFailed(true)}
            accessibilityLabel="QR code"
            style={styles.code}
          />
        )}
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
  code: { width: calcDesignSize(200), height: calcDesignSize(200) },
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
