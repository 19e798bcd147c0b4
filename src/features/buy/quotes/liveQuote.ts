import type { ApiError } from '@/services/api/apiError'
import { retryWhenSlow } from '@/services/query/retryWhenSlow'
import { runHandler } from '@/services/query/runHandler'

export interface LiveQuoteHandlers<Question, Answer> {
  /** Sends the question. Nothing while a coin or a method is still missing: it then waits until it is complete. */
  request: (question: Question) => Promise<Answer> | undefined
  onAnswer: (answer: Answer, question: Question) => unknown
  onError: (error: ApiError) => unknown
}

export interface LiveQuoteState {
  /** The answer to the latest question is still to come, also while its pause runs. */
  isPending: boolean
  /** The latest question was refused: what is on the screen has no price. */
  isRefused: boolean
  /** A request has been sent since the screen opened. */
  hasAsked: boolean
}

export const nothingAsked: LiveQuoteState = { isPending: false, isRefused: false, hasAsked: false }

/**
 * Asks for the price of what a customer is typing. Only the latest question counts: an answer to an older one is
 * dropped, for it would write over what has been typed since. `onChange` hears how the question stands.
 */
export function createLiveQuote<Question, Answer>(onChange: (state: LiveQuoteState) => void) {
  let handlers: LiveQuoteHandlers<Question, Answer> | undefined
  /** An object of its own for each question, also when the same is asked again. */
  let latest: { question: Question; isIncomplete?: boolean } | null = null
  let timer: ReturnType<typeof setTimeout> | undefined
  let state = nothingAsked

  function change(part: Partial<LiveQuoteState>) {
    const next = { ...state, ...part }
    const isSame =
      next.isPending === state.isPending &&
      next.isRefused === state.isRefused &&
      next.hasAsked === state.hasAsked
    state = next
    if (!isSame) onChange(next)
  }

  async function send() {
    const asked = latest
    if (!asked || !handlers) return
    const answering = retryWhenSlow(
      () => handlers?.request(asked.question),
      () => asked === latest,
    )
    asked.isIncomplete = !answering
    if (!answering) return
    change({ isPending: true, isRefused: false, hasAsked: true })
    try {
      const answer = await answering
      if (asked !== latest) return
      change({ isPending: false })
      runHandler(given => handlers?.onAnswer(given, asked.question), answer)
    } catch (error) {
      if (asked !== latest) return
      change({ isPending: false, isRefused: true })
      runHandler(handlers.onError, error as ApiError)
    }
  }

  return {
    /** The newest handlers get the next answer, and may know what an incomplete question was waiting for. */
    answerTo(newest: LiveQuoteHandlers<Question, Answer>) {
      handlers = newest
      if (latest?.isIncomplete) void send()
    },
    /** After a pause, so that one burst of edits makes one request. */
    ask(question: Question, pause: number) {
      clearTimeout(timer)
      latest = { question }
      change({ isPending: true, isRefused: false })
      timer = setTimeout(send, pause)
    },
    /** The same question again, unless its answer is still to come. */
    refresh() {
      if (latest && !state.isPending) void send()
    },
    /** An answer to the latest question that was given elsewhere. One that is still on its way here is older. */
    accept(answer: Answer) {
      if (!latest) return
      clearTimeout(timer)
      const { question } = latest
      latest = { question }
      change({ isPending: false, isRefused: false })
      handlers?.onAnswer(answer, question)
    },
    /** There is nothing to ask any more, and no answer counts. */
    forget() {
      clearTimeout(timer)
      latest = null
      change({ isPending: false, isRefused: false })
    },
  }
}
