import type { ReactNode } from 'react'
import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native'
import { Picture } from '@/platform/picture'
import { Image } from '../primitives/Image'
import { ProfileSphere } from '../primitives/ProfileSphere'
import { Text } from '../primitives/Text'
import { calcDesignSize, colors } from '../tokens'

export interface CellPictureProps {
  imageUrl?: string
  imageInitials?: string
  circleColor?: string
  customImageContainerStyle?: StyleProp<ViewStyle>
  customImageStyle?: StyleProp<ImageStyle>
  topLeftIconUrl?: string
  bottomRightIconUrl?: string
  /** Shown inside the circle, above everything else there. */
  renderIcon?: ReactNode
}

/** The round picture of a cell, with small icons at its corners. */
export function CellPicture({
  imageUrl,
  imageInitials,
  circleColor,
  customImageContainerStyle,
  customImageStyle,
  topLeftIconUrl,
  bottomRightIconUrl,
  renderIcon,
}: CellPictureProps) {
  return (
    <View
      style={[
        styles.circle,
        circleColor ? { backgroundColor: circleColor } : undefined,
        customImageContainerStyle,
      ]}
    >
      {imageUrl ? (
        <Picture source={{ uri: imageUrl }} style={[styles.picture, customImageStyle]} />
      ) : (
        !imageInitials && <ProfileSphere size={diameter} style={styles.picture} />
      )}
      {!!imageInitials && (
        <Text size={17} weight="semi-bold" color={colors['blue-50']}>
          {imageInitials}
        </Text>
      )}
      <CornerIcon url={topLeftIconUrl} style={styles.topLeft} />
      <CornerIcon url={bottomRightIconUrl} style={styles.bottomRight} />
      {renderIcon}
    </View>
  )
}

function CornerIcon({ url, style }: { url?: string; style: object }) {
  if (!url) return null
  return (
    <View style={[styles.disc, style]}>
      <Image source={{ uri: url }} width={16} height={16} />
    </View>
  )
}

const diameter = calcDesignSize(40)

const styles = StyleSheet.create({
  circle: {
    width: diameter,
    height: diameter,
    borderRadius: diameter / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { position: 'absolute', width: diameter, height: diameter, borderRadius: diameter / 2 },
  disc: {
    position: 'absolute',
    width: calcDesignSize(20),
    height: calcDesignSize(20),
    borderRadius: calcDesignSize(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors['primary-white'],
  },
  topLeft: { top: calcDesignSize(-6), left: calcDesignSize(-6) },
  bottomRight: { bottom: calcDesignSize(-4), right: calcDesignSize(-4) },
})
