import { create } from 'zustand'
import { device } from '@/platform/device'
import { settings } from '@/platform/settings'
import { isStagingBuild } from '@/platform/settings/stagingBuild'
import { isVersionAtLeast } from '@/services/flags/versions'
import { createSelectors } from '@/services/store/createSelectors'

/** In milliseconds. Without a response in this time, the app starts as if there were no update. */
const RESPONSE_TIMEOUT = 10_000

export interface AppUpdateInfo {
  /** The installed version is too old. */
  shouldShowModal: boolean
  /** The oldest version that needs no update. */
  appVersion: string
  /** The user can't skip the update. */
  forceUpdate: boolean
  /** The check is over, even if it failed. */
  appVersionFetched: boolean
}

interface AppUpdateState {
  isAppUpdateAvailable: AppUpdateInfo
  getLatestAppUpdate: () => Promise<void>
  setIsAppUpdateAvailable: (change: Pick<AppUpdateInfo, 'shouldShowModal'>) => void
}

interface VersionFlag {
  active?: boolean
  filters?: { payloads?: { true?: string } }
}

const unchecked: AppUpdateInfo = {
  shouldShowModal: false,
  appVersion: '',
  forceUpdate: false,
  appVersionFetched: false,
}

const noUpdate: AppUpdateInfo = { ...unchecked, appVersionFetched: true }

const flagPath = isStagingBuild
  ? '/api/projects/53037/feature_flags/48306'
  : '/api/projects/52727/feature_flags/48420'

/** Uses `fetch` instead of a library, so that no more code has to load before the app's first request. */
async function fetchVersionFlag(): Promise<VersionFlag> {
  const controller = new AbortController()
  const timer = setTimeout(() => controller.abort(), RESPONSE_TIMEOUT)
  try {
    const response = await fetch(`${settings.ANALYTICS_ADDRESS}${flagPath}`, {
      headers: { Authorization: `Bearer ${settings.ANALYTICS_PERSONAL_API_KEY}` },
      signal: controller.signal,
    })
    return response.ok ? await response.json() : {}
  } finally {
    clearTimeout(timer)
  }
}

/** The oldest version that needs no update is in the payload of a feature flag, as JSON text. */
async function fetchUpdateInfo(): Promise<AppUpdateInfo> {
  const { active, filters } = await fetchVersionFlag()
  const payload = JSON.parse(filters?.payloads?.true ?? 'null') as Partial<AppUpdateInfo> | null
  if (!active || !payload?.appVersion) return noUpdate
  return {
    ...noUpdate,
    ...payload,
    shouldShowModal: Boolean(device.version) && !isVersionAtLeast(device.version, payload.appVersion),
    appVersionFetched: true,
  }
}

let checkInFlight: Promise<AppUpdateInfo> | undefined

export const useAppUpdateStore = createSelectors(
  create<AppUpdateState>()(set => ({
    isAppUpdateAvailable: unchecked,
    getLatestAppUpdate: async () => {
      // The entry of the app and its root component both call this function, and share one request.
      checkInFlight ??= fetchUpdateInfo().catch(() => noUpdate)
      const isAppUpdateAvailable = await checkInFlight
      checkInFlight = undefined
      set({ isAppUpdateAvailable })
    },
    setIsAppUpdateAvailable: ({ shouldShowModal }) =>
      set({ isAppUpdateAvailable: { ...noUpdate, shouldShowModal } }),
  })),
)
