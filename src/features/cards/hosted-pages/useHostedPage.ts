import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { HostedPageControl, PageFailure } from '@/platform/hostedPage/contract'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { useScreenMoves } from '@/services/navigation/useScreenMoves'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { errorAlert } from '@/ui/toasts/toasts'
import { PAGE_MESSAGES, SUBMIT_SCRIPT } from './pageScripts'

/** A page whose code field has not shown by then is told to have failed; should it come later, it shows. */
const LONGEST_LOAD = 30_000

interface HostedPageOptions {
  /** What the page says when its work is done. */
  successMessage: (typeof PAGE_MESSAGES)[keyof typeof PAGE_MESSAGES]
  successText: string
  /** From whoever opened the screen: runs after it has closed. */
  onSuccess?: () => unknown
}

/**
 * A screen around a page of the card provider. The page asks for a code that the provider sends, then shows its
 * form, whose button the app presses; when that has worked, the screen closes.
 */
export function useHostedPage({ successMessage, successText, onSuccess }: HostedPageOptions) {
  const moves = useScreenMoves()
  const invalidate = useInvalidateQueries()
  const webViewRef = useRef<HostedPageControl>(null)
  const isDone = useRef(false)
  const [iFrameLink, setIFrameLink] = useState<string>()
  const [customLoading, setCustomLoading] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)

  function fail(failure?: PageFailure) {
    if (hasFailed) return
    setHasFailed(true)
    moves.run(() => showError(failure && JSON.stringify(failure)))
  }

  const giveUp = useEffectEvent(() => fail())
  useEffect(() => {
    if (!customLoading) return
    const limit = setTimeout(() => giveUp(), LONGEST_LOAD)
    return () => clearTimeout(limit)
  }, [customLoading])

  function finish() {
    moves.goBack()
    invalidate('userCards')
    if (typeof onSuccess === 'function') onSuccess()
  }

  function onMessage(text: string) {
    if (text === PAGE_MESSAGES.codeFieldShown) setCustomLoading(false)
    if (text === PAGE_MESSAGES.codeMissing) errorAlert('Please complete the form to proceed')
    // A page that loads again may tell of the same success.
    if (text !== successMessage || isDone.current) return
    isDone.current = true
    showThen({ type: 'success', message: 'Success', subMessage: successText }, finish)
  }

  return {
    /** Takes the answer of the request for the page. */
    openPage(page?: { link?: string } | null) {
      if (!page?.link) return showError(undefined)
      setIFrameLink(page.link)
      setCustomLoading(true)
    },
    triggerSubmitButton: () => webViewRef.current?.inject(SUBMIT_SCRIPT),
    hostedPage: {
      iFrameLink,
      isHidden: customLoading,
      isLoading: customLoading && !hasFailed,
      successMessage,
      webViewRef,
      onMessage,
      onFailure: fail,
    },
  }
}
