import { askDialog } from '@/platform/dialogs'
import { readLaunchArguments } from '@/platform/launchArguments'
import { settings } from '@/platform/settings'
import { assertStandInsEnabled } from '@/platform/standIns'
import type { Biometrics } from './contract'

const hasTestSensor = () => settings.STAND_INS && readLaunchArguments().biometricsForTests === 'true'

/** A browser has no sensor; a test can give it one that asks for its verdict. */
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
