import { useEffect, useEffectEvent } from 'react'
import { errorReporter } from '@/platform/errorReporting'
import type { CheckProps } from './contract'

interface ReCaptchaScript {
  ready(run: () => void): void
  execute(siteKey: string, options: { action: string }): PromiseLike<string>
}

declare global {
  var grecaptcha: ReCaptchaScript | undefined
}

let loading: Promise<void> | undefined

function load(siteKey: string): Promise<void> {
  loading ??= new Promise<void>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = `https://www.google.com/recaptcha/api.js?render=${encodeURIComponent(siteKey)}`
    script.onload = () => resolve()
    script.onerror = () => {
      loading = undefined
      script.remove()
      reject(new Error('The reCAPTCHA script did not load'))
    }
    document.head.append(script)
  })
  return loading
}

async function check(siteKey: string, action: string): Promise<string> {
  await load(siteKey)
  await new Promise<void>(resolve => globalThis.grecaptcha!.ready(resolve))
  return globalThis.grecaptcha!.execute(siteKey, { action })
}

export function Check({ action, siteKey, onToken }: CheckProps) {
  const deliver = useEffectEvent((token: string) => onToken(token))

  useEffect(() => {
    let isMounted = true
    check(siteKey, action)
      .then(token => isMounted && token && deliver(token))
      .catch(error => errorReporter.warn(`reCAPTCHA: ${error}`))
    return () => {
      isMounted = false
    }
  }, [siteKey, action])

  return null
}
