import { lazy, Suspense, useEffect } from 'react'
import { useAuthenticationStore } from '@/services/session/authenticationStore'
import { useAppUpdateStore } from '@/services/updates/appUpdateStore'
import { useOverTheAirStore } from '@/services/updates/overTheAirStore'
import { Auth } from '../navigators/Auth'
import { AppLoading } from './AppLoading'
import { chooseStack } from './stackChoice'
import { startUp } from './startUp'

// Neither is needed by the first screen of a launch.
const Main = lazy(async () => ({ default: (await import('../navigators/Main')).Main }))
const UpdateStack = lazy(async () => ({ default: (await import('../navigators/UpdateStack')).UpdateStack }))

/** Decides what fills the screen. */
export function Root() {
  const isSignedIn = useAuthenticationStore.use.isSignedIn()
  const { progress, updateAvailable, codepushFetched } = useOverTheAirStore()
  const { shouldShowModal, appVersionFetched } = useAppUpdateStore.use.isAppUpdateAvailable()

  useEffect(startUp, [])

  const stack = chooseStack({
    isSignedIn,
    updateAvailable,
    codepushFetched,
    shouldShowModal,
    appVersionFetched,
  })

  if (stack === 'auth') return <Auth />
  return (
    <Suspense fallback={<AppLoading />}>
      {stack === 'main' && <Main />}
      {stack === 'update' && <UpdateStack />}
      {stack === 'loading' && <AppLoading updateProgress={progress} />}
    </Suspense>
  )
}
