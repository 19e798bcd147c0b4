import type { ApiError } from '@/services/api/apiError'
import { runHandler } from '@/services/query/runHandler'

export interface LiveQuoteHandlers<Question, Answer> {
  request: (question: Question) => Promise<Answer>
  onAnswer: (answer: Answer, question: Question) => unknown
  onError: (error: ApiError) => unknown
}

/**
 * Asks for the price of what a customer is typing. Only the latest question counts: an answer to an older one is
 * dropped, for it would write over what has been typed since. `onAwaited` hears whether one is still to come.
 */
export function createLiveQuote<Question, Answer>(onAwaited: (isAwaited: boolean) => void) {
  let handlers: LiveQuoteHandlers<Question, Answer> | undefined
  /** An object of its own for each question, also when the same is asked again. */
  let latest: { question: Question } | null = null
  let timer: ReturnType<typeof setTimeout> | undefined
  let isAwaited = false

  function setAwaited(value: boolean) {
    if (isAwaited === value) return
    isAwaited = value
    onAwaited(value)
  }

  async function send() {
    const asked = latest
    if (!asked || !handlers) return
    setAwaited(true)
    try {
      const answer = await handlers.request(asked.question)
      if (asked !== latest) return
      setAwaited(false)
      runHandler(given => handlers?.onAnswer(given, asked.question), answer)
    } catch (error) {
      if (asked !== latest) return
      setAwaited(false)
      runHandler(handlers.onError, error as ApiError)
    }
  }

  return {
    /** The newest handlers get the next answer. */
    answerTo(newest: LiveQuoteHandlers<Question, Answer>) {
      handlers = newest
    },
    /** After a pause, so that one burst of edits makes one request. */
    ask(question: Question, pause: number) {
      clearTimeout(timer)
      latest = { question }
      setAwaited(true)
      timer = setTimeout(send, pause)
    },
    /** The same question again, unless its answer is still to come. */
    refresh() {
      if (latest && !isAwaited) void send()
    },
    /** There is nothing to ask any more, and no answer counts. */
    forget() {
      clearTimeout(timer)
      latest = null
      setAwaited(false)
    },
  }
}
