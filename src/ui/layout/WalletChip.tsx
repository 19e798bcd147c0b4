import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { trimWalletAddress } from '../format/numbers'
import { Logo } from '../images/Logo'
import { Icon } from '../primitives/Icon'
import { Text } from '../primitives/Text'
import { Touchable } from '../primitives/Touchable'
import { calcDesignSize } from '../tokens'
import { collapsing } from './collapse'

interface WalletChipProps {
  scrollY: SharedValue<number>
  address: string
  imageUrl?: string | null
  onPress: () => void
}

/** The selected linked wallet. A press opens the list of linked wallets. */
export function WalletChip({ scrollY, address, imageUrl, onPress }: WalletChipProps) {
  const scale = useAnimatedStyle(() => ({ transform: [{ scale: collapsing(scrollY, 1, 0.94) }] }), [scrollY])
  return (
    <Animated.View style={scale}>
      <Touchable
        onPress={onPress}
        aria-label={`Wallet ${address}`}
        testID="header-walletlist-button"
        style={styles.chip}
      >
        {imageUrl && <Logo uri={imageUrl} size={18} />}
        <Text size={15}>{trimWalletAddress(address)}</Text>
        <Icon name="chevron-down" size={calcDesignSize(18)} />
      </Touchable>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  chip: { alignItems: 'center', flexDirection: 'row', gap: calcDesignSize(2) },
})
