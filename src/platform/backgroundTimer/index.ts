import { onAppStateChange } from '@/platform/appState'

/**
 * A timer that also counts the time in the background. Phones pause JavaScript timers there, and browsers slow them
 * down. So when the app returns to the foreground, this checks the clock, and calls `run` once if the time has passed.
 */
export function setBackgroundTimeout(run: () => void, ms: number): () => void {
  const endsAt = Date.now() + ms
  const fire = () => {
    stop()
    run()
  }
  const timer = setTimeout(fire, ms)
  const unsubscribe = onAppStateChange(state => {
    if (state === 'active' && Date.now() >= endsAt) fire()
  })
  const stop = () => {
    clearTimeout(timer)
    unsubscribe()
  }
  return stop
}

export function setBackgroundInterval(run: () => void, ms: number): () => void {
  let stop = () => {}
  const wait = () => {
    stop = setBackgroundTimeout(() => {
      wait()
      run()
    }, ms)
  }
  wait()
  return () => stop()
}
