import { useEffect, useState, type ComponentType } from 'react'
import type { ScreenLoader } from '@/services/navigation/screenTable'
import { ScreenLoadError } from './ScreenLoadError'

/** The bundler uses this error name when a browser could not load a file. */
const isLoadError = (error: unknown) => (error as Error).name === 'AsyncRequireError'

/**
 * Makes a component whose code loads when it first renders, or earlier with `preload`. React's own `lazy` would show
 * the loading state for 300 ms each time, even if the code loads faster.
 */
export function loadable(load: ScreenLoader, Loading: ComponentType) {
  let Loaded: ComponentType | undefined
  const fetchCode = async () => (Loaded ??= await load())

  function Loadable() {
    const [Component, setComponent] = useState(() => Loaded)
    const [error, setError] = useState<unknown>()

    useEffect(() => {
      if (!Component && !error) fetchCode().then(component => setComponent(() => component), setError)
    }, [Component, error])

    if (Component) return <Component />
    if (!error) return <Loading />
    if (isLoadError(error)) return <ScreenLoadError onRetry={() => setError(undefined)} />
    // Any other error leads to the crash screen.
    throw error
  }

  // An error is ignored here: the code loads again when the component renders, and an error is shown then.
  const preload = () => fetchCode().catch(() => undefined)
  return Object.assign(Loadable, { preload })
}
