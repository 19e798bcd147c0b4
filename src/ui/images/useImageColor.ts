import { dominantColor } from '@/platform/pictureColor'

const toHex = (channel: number) => Math.round(channel).toString(16).padStart(2, '0')

/** The dominant colour of a picture, as "#1a2b3c". */
async function getColor(imageUrl: string, quality = 10, ignoreWhite = true) {
  const { r, g, b } = await dominantColor(imageUrl, { quality, ignoreWhite })
  return `#${toHex(r)}${toHex(g)}${toHex(b)}`
}

export const useImageColor = () => ({ getColor })
