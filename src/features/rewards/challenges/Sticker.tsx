import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize } from '@/ui/tokens'
import type { Reward } from './rewardModel'

interface StickerProps {
  reward: Reward
  /** In design points. */
  width: number
  height?: number
  hasShadow?: boolean
  style?: StyleProp<ViewStyle>
}

/** The picture of a reward, a little askew. */
export const Sticker = ({ reward, width, height = width, hasShadow, style }: StickerProps) => (
  <View
    style={[{ transform: [{ rotate: `${reward.rotation ?? 0}deg` }] }, hasShadow && styles.shadow, style]}
  >
    <Image source={{ uri: reward.stickerImage }} width={width} height={height} />
  </View>
)

const styles = StyleSheet.create({
  shadow: {
    filter: [
      {
        dropShadow: {
          offsetX: calcDesignSize(4),
          offsetY: calcDesignSize(4),
          standardDeviation: calcDesignSize(4),
          color: '#00000040',
        },
      },
    ],
  },
})
