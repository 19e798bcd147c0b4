import { useEffect, useState, type ComponentType } from 'react'
import type { ScreenLoader } from '@/services/navigation/screenTable'

/**
 * A component whose code is loaded when it is first drawn, or earlier by `preload`. React's own `lazy` would
 * keep the loading state up for 300 ms each time, however soon the code is there.
 */
export function loadable(load: ScreenLoader, Loading: ComponentType) {
  let Loaded: ComponentType | undefined
  const preload = async () => (Loaded ??= await load())

  function Loadable() {
    const [Component, setComponent] = useState(() => Loaded)
    const [failure, setFailure] = useState<unknown>()

    useEffect(() => {
      if (!Component) preload().then(component => setComponent(() => component), setFailure)
    }, [Component])

    // For the crash screen, whose restart tries again.
    if (failure) throw failure
    return Component ? <Component /> : <Loading />
  }

  return Object.assign(Loadable, { preload })
}
