import type { DominantColor } from './contract'
import { dominantOf } from './dominantOf'

/** The image is scaled to this width and height before its pixels are read. */
const SIDE = 128

export const dominantColor: DominantColor = async (url, options) => {
  const picture = new Image()
  picture.crossOrigin = 'anonymous'
  picture.src = url
  await picture.decode()

  const canvas = document.createElement('canvas')
  canvas.width = SIDE
  canvas.height = SIDE
  const context = canvas.getContext('2d', { willReadFrequently: true })
  if (!context) throw new Error('This browser cannot read pictures')
  context.drawImage(picture, 0, 0, SIDE, SIDE)
  return dominantOf(context.getImageData(0, 0, SIDE, SIDE).data, options)
}
