import { useEffect, useState } from 'react'
import { useBiometrics } from '@/features/auth/biometrics'
import { biometrics } from '@/platform/biometrics'
import { device } from '@/platform/device'
import { showError } from '@/services/messageSheet/showError'
import { secureStorage } from '@/services/storage/secureStorage'
import { LOCAL_STORAGE_KEYS } from '@/services/storage/storageKeys'

const { is_biomertic_enabled: ENABLED } = LOCAL_STORAGE_KEYS.secure

/** Whether a fingerprint or a face unlocks the app. */
export function useBiometricsSwitch(openSettings: () => void) {
  /** Nothing until the phone has answered. */
  const [sensorAvailable, setSensorAvailable] = useState<boolean>()
  const [isOn, setIsOn] = useState(() => !!secureStorage.get(ENABLED))
  useEffect(() => {
    biometrics.isAvailable().then(setSensorAvailable, () => setSensorAvailable(false))
  }, [])

  const { enableBiometrics } = useBiometrics({
    onError(message) {
      setIsOn(false)
      showError(message)
    },
  })

  function change(turnOn: boolean) {
    // An iPhone without one set up is told where that is done.
    if (sensorAvailable === false && device.os === 'ios') return openSettings()
    setIsOn(turnOn)
    if (turnOn) void enableBiometrics()
    else secureStorage.remove(ENABLED)
  }
  return { sensorAvailable, isOn, change }
}
