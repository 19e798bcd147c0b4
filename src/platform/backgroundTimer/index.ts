import { onAppStateChange } from '@/platform/appState'

/**
 * Timers that keep time while the app is away. Phones pause the script's own timers then and browsers slow them,
 * so a return to the app compares with the clock: what came due in between runs once.
 */
export function setBackgroundTimeout(run: () => void, ms: number): () => void {
  const dueAt = Date.now() + ms
  const fire = () => {
    stop()
    run()
  }
  const timer = setTimeout(fire, ms)
  const unsubscribe = onAppStateChange(state => {
    if (state === 'active' && Date.now() >= dueAt) fire()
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
