import { Image } from 'react-native'
import type { PictureSize } from './contract'

export const pictureSize = (uri: string) =>
  new Promise<PictureSize>((resolve, reject) =>
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject),
  )
