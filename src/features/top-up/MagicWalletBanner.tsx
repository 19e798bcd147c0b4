import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { Animation } from '@/ui/primitives/Animation'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize, colors } from '@/ui/tokens'

interface MagicWalletBannerProps {
  title?: string
  subtitle?: string
  onPress?: () => void
  /** Shown instead of the animation. */
  icon?: ReactNode
}

/** Tells that the wallet is being set up, and what the customer can do meanwhile. */
export const MagicWalletBanner = ({ title, subtitle, onPress, icon }: MagicWalletBannerProps) => (
  <Animated.View entering={FadeIn} exiting={FadeOut}>
    <Touchable style={styles.card} onPress={onPress} activeOpacity={0.8} testID="magic-wallet-banner">
      {icon ?? <Animation source="wallet-creation" style={styles.animation} />}
      <View style={styles.texts}>
        <Text size={17} weight="semi-bold" color={colors['blue-50']}>
          {title}
        </Text>
        <Text size={13} weight="medium" color={colors['blue-40']}>
          {subtitle}
        </Text>
      </View>
      <Icon name="chevron-right" size={calcDesignSize(20)} color={colors['blue-50']} />
    </Touchable>
  </Animated.View>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(12),
    padding: calcDesignSize(16),
    borderRadius: calcDesignSize(20),
    borderWidth: 1,
    borderColor: colors['blue-10'],
    backgroundColor: colors['blue-5'],
  },
  animation: { width: calcDesignSize(24), height: calcDesignSize(24) },
  texts: { flex: 1 },
})
