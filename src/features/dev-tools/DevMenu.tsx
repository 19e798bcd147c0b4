import { useEffect, useState } from 'react'
import { onShake } from '@/platform/shake'
import { isStagingBuild } from '@/platform/settings/stagingBuild'
import { share } from '@/platform/share'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { lock } from '@/services/session/lock'

type Sheet = typeof import('./DevMenuSheet').DevMenuSheet

const loadSheet = () => import('./DevMenuSheet').then(module => module.DevMenuSheet)

/** Opens the developers' sheet over any page when the phone is shaken, if the user is allowed to see it. */
export function DevMenu() {
  const { isEnabled } = useFeatureFlags()
  const isAllowed = isStagingBuild || isEnabled(FEATURE_FLAGS.app_enable_dev_menu)
  const [Sheet, setSheet] = useState<Sheet>()
  const [isOpen, setIsOpen] = useState(false)
  /** Kept here, so that the sheet opens again on what it showed last. */
  const [showNetworkLogger, setShowNetworkLogger] = useState(false)

  useEffect(() => {
    if (!isAllowed) return
    return onShake(() => {
      if (lock.isPinDue()) return
      setIsOpen(true)
      void loadSheet().then(sheet => setSheet(() => sheet))
    })
  }, [isAllowed])
  // Deletes the network log that was exported before this start.
  useEffect(() => void share.deleteFile().catch(() => {}), [])
  // Otherwise the sheet, with all recorded requests, would lie over the PIN screen.
  useEffect(() => lock.onChange(isPinDue => isPinDue && setIsOpen(false)), [])

  return (
    Sheet &&
    isOpen && (
      <Sheet
        showNetworkLogger={showNetworkLogger}
        setShowNetworkLogger={setShowNetworkLogger}
        onClose={() => setIsOpen(false)}
      />
    )
  )
}
