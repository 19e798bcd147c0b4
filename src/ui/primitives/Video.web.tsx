import { View } from 'react-native'
import { getVideoUrl } from './assets'
import type { VideoProps } from './videoContract'

/** A short video that repeats without sound. */
export const Video = ({ source, style, testID }: VideoProps) => (
  <View style={style} testID={testID}>
    <video src={getVideoUrl(source)} autoPlay loop muted playsInline aria-hidden style={cover} />
  </View>
)

const cover = { width: '100%', height: '100%', objectFit: 'cover' } as const
