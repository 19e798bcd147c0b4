import { create } from 'zustand'
import { otaUpdates } from '@/platform/otaUpdates'
import type { DownloadProgress } from '@/platform/otaUpdates/contract'
import { createSelectors } from '@/services/store/createSelectors'

interface OverTheAirState {
  /** The progress of the download; false while there is none. */
  progress: DownloadProgress | false
  /** The app must wait, from the launch until the update service has finished. */
  updateAvailable: boolean
  /** The update service has responded, or the app no longer waits for it. */
  codepushFetched: boolean
  setProgress: (progress: DownloadProgress | false) => void
  setUpdateAvailable: (updateAvailable: boolean) => void
  setCodepushFetched: (codepushFetched: boolean) => void
}

export const useOverTheAirStore = createSelectors(
  create<OverTheAirState>()(set => ({
    progress: false,
    updateAvailable: otaUpdates.blocksLaunch,
    codepushFetched: !otaUpdates.blocksLaunch,
    setProgress: progress => set({ progress }),
    setUpdateAvailable: updateAvailable => set({ updateAvailable }),
    setCodepushFetched: codepushFetched => set({ codepushFetched }),
  })),
)
