import LottieView, { type AnimationObject } from 'lottie-react-native'
import type { AnimationProps } from './animationContract'
import { getLottieUrl } from './assets'

/** Plays a vector animation as soon as it is shown. */
export function Animation({ source, loop = true, style, testID, onFinish }: AnimationProps) {
  return (
    <LottieView
      autoPlay
      loop={loop}
      source={typeof source === 'string' ? { uri: getLottieUrl(source) } : (source as AnimationObject)}
      style={style}
      testID={testID}
      onAnimationFinish={cancelled => !cancelled && onFinish?.()}
    />
  )
}
