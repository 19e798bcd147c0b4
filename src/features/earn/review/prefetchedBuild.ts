import type { UserOperationGroup } from '@/features/customer/wallet/walletModel'

/** So long the backend keeps what it has built. */
const FRESH_FOR = 300_000

interface Answer {
  group: UserOperationGroup
  at: number
}

type Build =
  | { step: 'none' }
  | { step: 'asked' }
  /** The customer is asked for a second factor, or has left without one. */
  | { step: 'awaitingFactor'; screenId: string }
  /** Asked again, with the factor. */
  | { step: 'confirming'; screenId: string }
  | { step: 'answered'; answer: Answer }

/** What a build request tells of itself: the `buildHandlers` of a wallet operation are of this kind. */
interface BuildHandlers {
  onSuccessHandler: (group: UserOperationGroup) => unknown
  onErrorHandler: (error: unknown) => unknown
  onSecondFactorDemanded: (screenId: string) => unknown
  onSecondFactorGiven: () => unknown
  onTwoFactorAuthErrorHandler: (error: unknown) => unknown
}

interface Review {
  /** Tells one operation from another: an answer serves only where the same is asked. */
  question: string
  operation: BuildHandlers
  /** Whether the customer still looks at the review. */
  isInFront: () => boolean
  /** The request made on opening was refused before anybody has confirmed. */
  onRefused: (error: unknown) => unknown
  closeCodePage: (screenId: string) => unknown
}

/** The last answer that nobody has confirmed, for another visit to the same review. */
let magicWalletPoolBuildTransferCache: (Answer & { question: string }) | null = null

/** A clock that was set back since tells no age. */
const isFresh = ({ at }: Answer) => Math.abs(Date.now() - at) < FRESH_FOR

/**
 * Asks for an operation while the customer still reads what it is about, and holds the answer until they confirm it.
 * The operation then sees this request as its own, with all that is still to come of it.
 */
export function createPrefetchedBuild(review: Review) {
  const { question, operation } = review
  let build: Build = { step: 'none' }
  let isConfirmed = false
  /** The operation waits for the answer. */
  let isAwaited = false
  let isOpen = true

  function ask(send: () => unknown) {
    build = { step: 'asked' }
    send()
  }

  return {
    /** The review has opened. */
    begin(send: () => unknown) {
      const kept = magicWalletPoolBuildTransferCache
      if (kept?.question === question && isFresh(kept)) build = { step: 'answered', answer: kept }
      else ask(send)
    },

    /** The review has closed. */
    end() {
      isOpen = false
    },

    /** The customer has confirmed. */
    handOver(send: () => unknown) {
      magicWalletPoolBuildTransferCache = null
      isConfirmed = true
      if (build.step === 'answered' && isFresh(build.answer)) {
        return operation.onSuccessHandler(build.answer.group)
      }
      isAwaited = true
      if (build.step === 'confirming') {
        operation.onSecondFactorDemanded(build.screenId)
        return operation.onSecondFactorGiven()
      }
      if (build.step !== 'asked') ask(send)
    },

    /** What the unit of the build request is made with. */
    handlers: {
      onSuccessHandler(group) {
        const answer = { group, at: Date.now() }
        const screenId = 'screenId' in build && build.screenId
        build = { step: 'answered', answer }
        if (isAwaited) {
          isAwaited = false
          return operation.onSuccessHandler(group)
        }
        if (screenId) review.closeCodePage(screenId)
        if (!isConfirmed) magicWalletPoolBuildTransferCache = { ...answer, question }
      },
      onErrorHandler(error) {
        build = { step: 'none' }
        if (!isAwaited) return review.onRefused(error)
        isAwaited = false
        operation.onErrorHandler(error)
      },
      onSecondFactorDemanded(screenId) {
        const isWanted = isAwaited ? operation.onSecondFactorDemanded(screenId) : review.isInFront()
        build = isWanted === false ? { step: 'none' } : { step: 'awaitingFactor', screenId }
        return isWanted
      },
      onSecondFactorGiven() {
        if ('screenId' in build) build = { step: 'confirming', screenId: build.screenId }
        if (isAwaited) operation.onSecondFactorGiven()
      },
      onTwoFactorAuthErrorHandler(error) {
        if ('screenId' in build) build = { step: 'awaitingFactor', screenId: build.screenId }
        return isAwaited ? operation.onTwoFactorAuthErrorHandler(error) : isOpen
      },
    } satisfies BuildHandlers,
  }
}
