import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Badge } from '@/ui/labels/Badge'
import { Icon } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { calcDesignSize } from '@/ui/tokens'
import type { ShippingInfo } from './shippingInfo'

interface NotificationsProps {
  info: ShippingInfo
  onPress: () => void
  disabled?: boolean
  customStyle?: StyleProp<ViewStyle>
}

const SWEEP = 400

/** A banner with the status of a card's delivery. */
export function Notifications({ info, onPress, disabled = false, customStyle }: NotificationsProps) {
  const { title, subtitle, color, gradientColors = ['#E8F1FF', '#F7FAFF'] } = info
  const light = useSharedValue(-SWEEP)
  useEffect(() => {
    light.set(withTiming(SWEEP, { duration: 1000 }))
  }, [light])
  const sweep = useAnimatedStyle(() => ({ transform: [{ translateX: light.get() }] }), [light])

  return (
    <Touchable onPress={onPress} disabled={disabled} style={[styles.banner, customStyle]}>
      <LinearGradient colors={gradientColors} style={StyleSheet.absoluteFill} />
      <Icon name="package" size={calcDesignSize(24)} color={color} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text size={15} weight="semi-bold" color={color} numberOfLines={1} style={styles.shrinking}>
            {title}
          </Text>
          <Badge
            text={info.actionText}
            color={info.actionColor}
            backgroundColor={info.actionBackgroundColor}
          />
        </View>
        <Text size={13} color={color} numberOfLines={1}>
          {subtitle}
        </Text>
      </View>
      <Animated.View style={[styles.light, sweep]}>
        <LinearGradient
          colors={['#FFFFFF00', '#FFFFFFB3', '#FFFFFF00']}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcDesignSize(12),
    paddingHorizontal: calcDesignSize(16),
    borderRadius: calcDesignSize(20),
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: calcDesignSize(4) },
  title: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  shrinking: { flexShrink: 1 },
  light: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
