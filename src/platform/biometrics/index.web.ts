import { askDialog } from '@/platform/dialogs'
import { readLaunchArguments } from '@/platform/launchArguments'
import { settings } from '@/platform/settings'
import { assertStandInsEnabled } from '@/platform/standIns'
import type { Biometrics } from './contract'

const hasTestSensor = () => settings.STAND_INS && readLaunchArguments().biometricsForTests === 'true'

/** A browser has no sensor. A test can switch on a simulated one, which asks in a dialog whether the check passes. */
export const biometrics: Biometrics = {
  isAvailable: async () => hasTestSensor(),

  async prompt(text) {
    if (!hasTestSensor()) throw new Error('There is no biometric sensor')
    assertStandInsEnabled('Biometric check')
    const answer = await askDialog({
      title: text,
      message: 'Biometric check (test)',
      buttons: [
        { key: 'cancel', text: 'Cancel', style: 'cancel' },
        { key: 'pass', text: 'Pass' },
      ],
      cancelable: true,
    })
    return answer?.button === 'pass'
  },
}
