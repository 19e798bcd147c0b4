import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { settings } from '@/platform/settings'
import { showError } from '@/services/messageSheet/showError'

/** What the check is made for; the server is told the same name. */
export const RECAPTCHA_TYPES = { register: 'register', phoneRegister: 'phoneRegister' } as const

interface RecaptchaProps {
  action: keyof typeof RECAPTCHA_TYPES
  /** Runs once for each check that was started. */
  onToken: (token: string) => void
}

/**
 * The invisible check before a request that makes the server send something. The screen draws a `ReCaptchaV3`
 * with `check` while there is one, and calls `reset` when its request has failed. Every return to the screen
 * resets it as well.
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
