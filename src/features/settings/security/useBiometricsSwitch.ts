import { useEffect, useState } from 'react'
import { useBiometrics } from '@/features/auth/biometrics'
import { biometrics } from '@/platform/biometrics'
import { device } from '@/platform/device'
import { openAppSettings } from '@/platform/systemSettings'
import { showError } from '@/services/messageSheet/showError'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { is_biomertic_enabled: ENABLED } = LOCAL_STORAGE_KEYS.secure

export const openSettings = () => void openAppSettings().catch(() => undefined)

/** Whether a fingerprint or a face unlocks the app. */
export function useBiometricsSwitch() {
  const [sensorAvailable, setSensorAvailable] = useState(false)
  const [isOn, setIsOn] = useState(() => !!secureStorage.get(ENABLED))
  useEffect(() => {
    biometrics.isAvailable().then(setSensorAvailable, () => undefined)
  }, [])

  const { enableBiometrics } = useBiometrics({
    onError(message) {
      setIsOn(false)
      showError(message)
    },
  })

  function change(turnOn: boolean) {
    // An iPhone without one set up is told where that is done.
    if (!sensorAvailable && device.os === 'ios') return openSettings()
    setIsOn(turnOn)
    if (turnOn) void enableBiometrics()
    else secureStorage.remove(ENABLED)
  }
  return { sensorAvailable, isOn, change }
}
