import { memo, useEffect, useEffectEvent, useRef } from 'react'
import { settings } from '@/platform/settings'
import { assertStandInsEnabled } from '@/platform/standIns'
import { Check } from './Check'
import type { ReCaptchaProps } from './contract'

const TIMEOUT_MS = 20_000

/** The sandbox accepts this instead of a real token. */
const TEST_TOKEN = 'test-recaptcha-token'

/** Checks whether the user is a human, without asking them anything. It runs once, when it is mounted. */
export const ReCaptchaV3 = memo(function ReCaptchaV3(props: ReCaptchaProps) {
  const { action, captchaDomain, siteKey, onReceiveToken } = props
  const isStandIn = !siteKey && settings.STAND_INS
  const limit = useRef<ReturnType<typeof setTimeout>>(undefined)

  const giveTestToken = useEffectEvent(() => props.onReceiveToken(TEST_TOKEN))
  const giveUp = useEffectEvent(() => props.onTimeout?.())

  useEffect(() => {
    if (isStandIn) {
      assertStandInsEnabled('reCAPTCHA')
      giveTestToken()
      return
    }
    limit.current = setTimeout(() => giveUp(), TIMEOUT_MS)
    return () => clearTimeout(limit.current)
  }, [isStandIn])

  function receive(token: string) {
    clearTimeout(limit.current)
    onReceiveToken(token)
  }

  return siteKey ? (
    <Check action={action} captchaDomain={captchaDomain} siteKey={siteKey} onToken={receive} />
  ) : null
})
