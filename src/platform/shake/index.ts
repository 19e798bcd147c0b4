import { Accelerometer } from 'expo-sensors'

/** In multiples of gravity. Normal use of a phone does not reach this. */
const MIN_FORCE = 2.5
/** In milliseconds. One shake consists of many movements, so this ignores the later ones. */
const MIN_INTERVAL = 1000

/** Calls the listener at every shake of the phone. The sensor runs until the listener is removed. */
export function onShake(listener: () => void): () => void {
  let last = 0
  Accelerometer.setUpdateInterval(100)
  const subscription = Accelerometer.addListener(({ x, y, z }) => {
    if (Math.hypot(x, y, z) < MIN_FORCE || Date.now() - last < MIN_INTERVAL) return
    last = Date.now()
    listener()
  })
  return () => subscription.remove()
}
