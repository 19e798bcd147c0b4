import { Accelerometer } from 'expo-sensors'

/** In multiples of gravity: nobody moves a phone so while using it. */
const HARD = 2.5
/** One shake is many movements. */
const REST = 1000

/** Tells of every shake of the phone. The sensor runs until the listener is taken away. */
export function onShake(listener: () => void): () => void {
  let last = 0
  Accelerometer.setUpdateInterval(100)
  const subscription = Accelerometer.addListener(({ x, y, z }) => {
    if (Math.hypot(x, y, z) < HARD || Date.now() - last < REST) return
    last = Date.now()
    listener()
  })
  return () => subscription.remove()
}
