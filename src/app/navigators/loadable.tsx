import { useEffect, useState, type ComponentType } from 'react'
import type { ScreenLoader } from '@/services/navigation/screenTable'
import { ScreenLoadError } from './ScreenLoadError'

/** So the bundler calls the failure of a browser that could not fetch a file. */
const didNotArrive = (failure: unknown) => (failure as Error).name === 'AsyncRequireError'

/**
 * A component whose code is loaded when it is first drawn, or earlier by `preload`. React's own `lazy` would
 * keep the loading state up for 300 ms each time, however soon the code is there.
 */
export function loadable(load: ScreenLoader, Loading: ComponentType) {
  let Loaded: ComponentType | undefined
  const fetchCode = async () => (Loaded ??= await load())

  function Loadable() {
    const [Component, setComponent] = useState(() => Loaded)
    const [failure, setFailure] = useState<unknown>()

    useEffect(() => {
      if (!Component && !failure) fetchCode().then(component => setComponent(() => component), setFailure)
    }, [Component, failure])

    if (Component) return <Component />
    if (!failure) return <Loading />
    if (didNotArrive(failure)) return <ScreenLoadError onRetry={() => setFailure(undefined)} />
    // For the crash screen.
    throw failure
  }

  // What fails too early is fetched again when it is drawn, and tells of it then.
  const preload = () => fetchCode().catch(() => undefined)
  return Object.assign(Loadable, { preload })
}
