import { StyleSheet, View } from 'react-native'
import { Image } from '@/ui/primitives/Image'
import { ProfileSphere } from '@/ui/primitives/ProfileSphere'
import { calcDesignSize, colors } from '@/ui/tokens'
import type { CompositePicture } from './rowContent'

/**
 * The picture of a transaction that moves money from one place or asset to another: the source at the top left, the
 * destination in front of it, and the status.
 */
export const VaultTransactionImage = ({ imageUrl, topLeftIconUrl, bottomRightIconUrl }: CompositePicture) => (
  <View style={styles.box}>
    {!!topLeftIconUrl && (
      <Image source={{ uri: topLeftIconUrl }} width={24} height={24} style={styles.round} />
    )}
    <View style={[styles.frame, styles.main]}>
      {imageUrl ? (
        <Image source={{ uri: imageUrl }} width={28} height={28} style={styles.round} />
      ) : (
        <ProfileSphere size={calcDesignSize(28)} />
      )}
    </View>
    {!!bottomRightIconUrl && (
      <View style={[styles.frame, styles.status]}>
        <Image source={{ uri: bottomRightIconUrl }} width={16} height={16} style={styles.round} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  box: { width: calcDesignSize(40), height: calcDesignSize(40) },
  round: { borderRadius: calcDesignSize(14) },
  frame: {
    position: 'absolute',
    borderWidth: calcDesignSize(2),
    borderColor: colors['primary-white'],
    borderRadius: calcDesignSize(16),
    backgroundColor: colors['primary-white'],
    overflow: 'hidden',
  },
  main: { bottom: calcDesignSize(-2), right: calcDesignSize(-2) },
  status: { bottom: calcDesignSize(-4), right: calcDesignSize(-4) },
})
