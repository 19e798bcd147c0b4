import type { AnimationItem } from 'lottie-web'
import { useEffect, useEffectEvent, useRef } from 'react'
import { View } from 'react-native'
import type { AnimationProps } from './animationContract'
import { getLottieUrl } from './assets'

const loadPlayer = () => import('lottie-web/build/player/lottie_light').then(module => module.default)

/** Plays a vector animation as soon as it is shown. The first animation also loads the player. */
export function Animation({ source, loop = true, style, testID, onFinish }: AnimationProps) {
  const box = useRef<View>(null)
  const finished = useEffectEvent(() => onFinish?.())

  useEffect(() => {
    let animation: AnimationItem | undefined
    let removed = false
    void loadPlayer().then(player => {
      if (removed) return
      animation = player.loadAnimation({
        container: box.current as unknown as Element,
        renderer: 'svg',
        loop,
        autoplay: true,
        // The player changes the data that it gets, so it gets a copy.
        ...(typeof source === 'string'
          ? { path: getLottieUrl(source) }
          : { animationData: structuredClone(source) }),
      })
      animation.addEventListener('complete', finished)
    })
    return () => {
      removed = true
      animation?.destroy()
    }
  }, [source, loop])

  return <View ref={box} style={style} testID={testID} />
}
