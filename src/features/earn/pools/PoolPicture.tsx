import { StyleSheet, View } from 'react-native'
import { Image } from '@/ui/primitives/Image'
import { calcDesignSize, colors } from '@/ui/tokens'

interface PoolPictureProps {
  protocolUrl?: string
  poolUrl?: string
}

/** A pool's logo, with the protocol's logo over it. */
export const PoolPicture = ({ protocolUrl, poolUrl }: PoolPictureProps) => (
  <View style={styles.square}>
    <Image source={{ uri: poolUrl }} width={24} height={24} style={styles.pool} />
    <View style={styles.ring}>
      <Image source={{ uri: protocolUrl }} width={26} height={26} style={styles.protocol} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  square: { width: calcDesignSize(40), height: calcDesignSize(40) },
  pool: { borderRadius: calcDesignSize(12) },
  ring: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: calcDesignSize(30),
    height: calcDesignSize(30),
    borderRadius: calcDesignSize(15),
    borderWidth: calcDesignSize(2),
    borderColor: colors['primary-white'],
    backgroundColor: colors['primary-white'],
  },
  protocol: { borderRadius: calcDesignSize(13) },
})
