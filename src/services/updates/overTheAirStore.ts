import { create } from 'zustand'
import { otaUpdates } from '@/platform/otaUpdates'
import type { DownloadProgress } from '@/platform/otaUpdates/contract'
import { createSelectors } from '@/services/store/createSelectors'

interface OverTheAirState {
  /** The latest report of a download; false while none is under way. */
  progress: DownloadProgress | false
  /** The app must wait: from the launch until the update service has come to an end. */
  updateAvailable: boolean
  /** The update service has answered. */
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
