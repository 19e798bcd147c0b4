import { device } from '@/platform/device'
import { openSecuritySettings } from '@/platform/systemSettings'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

const isIos = device.os === 'ios'

const texts = isIos
  ? {
      headerMessage: 'iPhone passcode required',
      subMessage:
        'Securing your phone with a passcode, Touch ID or Face ID is mandatory to continue using the app',
      question: 'Why do I need to set an iPhone passcode?',
      reason: 'Without an iPhone passcode your sensitive app data could be stolen',
    }
  : {
      headerMessage: 'Device passcode required',
      subMessage:
        'Securing your phone with a passcode, fingerprint or face recognition is mandatory to continue using the app',
      question: 'Why do I need to set a passcode?',
      reason: 'Without a device passcode your sensitive app data could be stolen',
    }

export const usePasscodeRestriction = () => ({
  ...texts,
  isIos,
  list: [{ title: 'Security is our #1 priority', desc: texts.reason }],
  mainButtonProps: {
    text: 'Open device settings',
    type: 'primary',
    rightIcon: buttonIcon('settings'),
    onPress: () => void openSecuritySettings(),
  } as const,
})
