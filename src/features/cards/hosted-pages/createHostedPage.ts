import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { HostedPageControl, PageFailure } from '@/platform/hostedPage/contract'
import { showError } from '@/services/messageSheet/showError'
import { showThen } from '@/services/messageSheet/showThen'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { MutationUnitProps } from '@/services/query/createMutationUnit'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import { errorAlert } from '@/ui/toasts/toasts'
import type { CardPageLink } from '../cardsApi'
import { PAGE_MESSAGES, SUBMIT_SCRIPT } from './pageScripts'

/** A page whose code field has not shown by then is told to have failed; should it come later, it shows. */
const LONGEST_LOAD = 30_000

/** The unit that asks for the page's address. */
type LinkUnit<Verb extends string> = (
  handlers: MutationUnitProps<CardPageLink>,
) => Record<Verb, (card: { id: string }) => void> & { isLoading: boolean; isError: boolean }

interface HostedPageOptions {
  /** What the page says when its work is done. */
  successMessage: (typeof PAGE_MESSAGES)[keyof typeof PAGE_MESSAGES]
  successText: string
}

interface HostedPageProps {
  cardId: string
  /** Asked when the screen opens: otherwise a form of the app's own does the work. */
  isUsed?: boolean
  /** From whoever opened the screen: runs after it has closed. */
  onSuccess?: () => unknown
}

/**
 * Makes the hook of a screen around a page of the card provider. The page asks for a code that the provider sends,
 * then shows its form, whose button the app presses; when that has worked, the screen closes.
 */
export function createHostedPage<Verb extends string>(
  verb: Verb,
  useLinkUnit: LinkUnit<Verb>,
  { successMessage, successText }: HostedPageOptions,
) {
  return function useHostedPage({ cardId, isUsed = true, onSuccess }: HostedPageProps) {
    const moves = useScreenNavigation()
    const invalidate = useInvalidateQueries()
    const webViewRef = useRef<HostedPageControl>(null)
    const isDone = useRef(false)
    const [iFrameLink, setIFrameLink] = useState<string>()
    const [customLoading, setCustomLoading] = useState(false)
    const [hasFailed, setHasFailed] = useState(false)

    const request = useLinkUnit({
      onSuccessHandler(page) {
        if (!page?.link) return fail()
        setIFrameLink(page.link)
        setCustomLoading(true)
      },
      onErrorHandler: showError,
    })
    const ask = () => request[verb]({ id: cardId })
    const askOnce = useEffectEvent(() => {
      if (isUsed) ask()
    })
    useEffect(() => askOnce(), [])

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
      if (text === PAGE_MESSAGES.codeFieldShown) {
        setCustomLoading(false)
        setHasFailed(false)
      }
      if (text === PAGE_MESSAGES.codeMissing) errorAlert('Please complete the form to proceed')
      // A page that loads again may tell of the same success.
      if (text !== successMessage || isDone.current) return
      isDone.current = true
      showThen({ type: 'success', message: 'Success', subMessage: successText }, finish)
    }

    /** The address serves once, so another try needs a new one. */
    function tryAgain() {
      setIFrameLink(undefined)
      setCustomLoading(false)
      setHasFailed(false)
      ask()
    }
    // Refused, or the second factor was not given.
    const hasNoLink = request.isError && !request.isLoading && !iFrameLink

    return {
      triggerSubmitButton: () => webViewRef.current?.inject(SUBMIT_SCRIPT),
      /** Only when there is no page to complete. */
      tryAgain: hasFailed || hasNoLink ? tryAgain : undefined,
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
}

export type HostedPageLogic = ReturnType<ReturnType<typeof createHostedPage>>
