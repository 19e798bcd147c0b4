import { useVideoPlayer, VideoView } from 'expo-video'
import { getVideoUrl } from './assets'
import type { VideoProps } from './videoContract'

/** A short video that repeats without sound. It does not interrupt music that the user is playing. */
export function Video({ source, style, testID }: VideoProps) {
  const player = useVideoPlayer(getVideoUrl(source), created => {
    created.loop = true
    created.muted = true
    created.audioMixingMode = 'mixWithOthers'
    created.play()
  })
  return <VideoView player={player} nativeControls={false} contentFit="cover" style={style} testID={testID} />
}
