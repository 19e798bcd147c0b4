import { settings } from '@/platform/settings'

/** URL of a file on the asset CDN. The key is used as it is, and can contain folders. */
const assetUrl = (folder: string, key: string, extension: string) =>
  `${settings.ASSETS_CDN_BASE}${folder}/${key}.${extension}`

export const getIconUrl = (key: string, extension = 'png') => assetUrl('app-icons', key, extension)

export const getImageUrl = (key: string, extension = 'png') => assetUrl('app-images', key, extension)

/** A vector animation. */
export const getLottieUrl = (key: string) => assetUrl('app-lotties', key, 'json')

export const getVideoUrl = (key: string) => assetUrl('app-videos', key, 'mp4')
