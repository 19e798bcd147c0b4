import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { settings } from '@/platform/settings'
import { showError } from '@/services/messageSheet/showError'

/** The purposes of a check. The server gets the same names. */
export const RECAPTCHA_TYPES = { register: 'register', phoneRegister: 'phoneRegister' } as const

interface RecaptchaProps {
  action: keyof typeof RECAPTCHA_TYPES
  /** Called once for each check that was started. */
  onToken: (token: string) => void
}

/**
 * The invisible check before a request that makes the server send an email or an SMS. While `check` is set, the screen
 * renders a `ReCaptchaV3` with it. The screen calls `reset` if its request fails; a return to the screen resets it too.
 */
export function useRecaptcha({ action, onToken }: RecaptchaProps) {
  const [state, setState] = useState<'idle' | 'checking' | 'passed'>('idle')
  const reset = useCallback(() => setState('idle'), [])
  useFocusEffect(reset)

  const check = state === 'checking' && {
    action,
    captchaDomain: settings.WEB_APP_URL,
    siteKey: settings.G_R_SITE_KEY,
    onReceiveToken(token: string) {
      setState('passed')
      onToken(token)
    },
    onTimeout() {
      reset()
      showError(undefined)
    },
  }

  return { isLoading: state !== 'idle', check, startRecaptcha: () => setState('checking'), reset }
}
