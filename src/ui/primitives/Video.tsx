import { useVideoPlayer, VideoView } from 'expo-video'
import { getVideoUrl } from './assets'
import type { VideoProps } from './videoContract'

/** A moving picture: it repeats without a sound, and takes nobody's music away. */
export function Video({ source, style, testID }: VideoProps) {
  const player = useVideoPlayer(getVideoUrl(source), created => {
    created.loop = true
    created.muted = true
    created.audioMixingMode = 'mixWithOthers'
    created.play()
  })
  return <VideoView player={player} nativeControls={false} contentFit="cover" style={style} testID={testID} />
}
