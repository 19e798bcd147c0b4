import { Image, type ImageProps } from 'expo-image'
import type { PictureProps } from './contract'

/** Keeps the image in memory and on the device. */
export const CachedPicture = ({ source, style, 'aria-label': label = '', ...props }: PictureProps) => (
  <Image
    {...props}
    source={source as ImageProps['source']}
    cachePolicy="memory-disk"
    accessibilityLabel={label}
    style={style as ImageProps['style']}
  />
)
