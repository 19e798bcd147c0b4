import { beforeEach, expect, test, vi } from 'vitest'
import { createLiveQuote } from './liveQuote'
import { afterEdit, noAmounts } from './quotedAmounts'

const PAUSE = 1200

beforeEach(() => vi.useFakeTimers())

/** The test itself decides when each request gets its response. Requests are only sent while there is a coin. */
function start() {
  const sent: { question: string; answer: (text: string) => void; fail: () => void }[] = []
  const events: string[] = []
  const quote = createLiveQuote<string, string>(({ isPending, isRefused }) =>
    events.push(isPending ? 'awaited' : isRefused ? 'refused' : 'idle'),
  )
  const choose = (coin?: string) =>
    quote.answerTo({
      request: question =>
        coin
          ? new Promise((answer, reject) =>
              sent.push({ question: question + coin, answer, fail: () => reject(new Error('no')) }),
            )
          : undefined,
      onAnswer: answer => events.push(answer),
      onError: () => events.push('failed'),
    })
  choose(' ETH')
  return { quote, sent, events, choose, questions: () => sent.map(({ question }) => question) }
}

const pause = () => vi.advanceTimersByTimeAsync(PAUSE)

test('one burst of edits asks once, for the last text', async () => {
  const { quote, sent, events, questions } = start()
  for (const text of ['1', '15', '150']) quote.ask(text, PAUSE)
  await pause()
  expect(questions()).toEqual(['150 ETH'])
  sent[0]!.answer('price of 150')
  await pause()
  expect(events).toEqual(['awaited', 'awaited', 'idle', 'price of 150'])
})

test('an answer to an older question is dropped, a failure too', async () => {
  const { quote, sent, events } = start()
  quote.ask('1', PAUSE)
  await pause()
  quote.ask('2', PAUSE)
  await pause()
  quote.ask('3', PAUSE)
  sent[0]!.answer('price of 1')
  sent[1]!.fail()
  await pause()
  sent[2]!.answer('price of 3')
  await pause()
  expect(events.filter(event => event !== 'awaited')).toEqual(['idle', 'price of 3'])
})

test('it asks again only while there is a question, and only what was answered', async () => {
  const { quote, sent, events } = start()
  quote.refresh()
  quote.ask('1', PAUSE)
  quote.refresh()
  expect(sent).toHaveLength(0)
  await pause()
  quote.refresh()
  expect(sent).toHaveLength(1)
  sent[0]!.fail()
  await pause()
  expect(events.slice(-2)).toEqual(['refused', 'failed'])
  quote.refresh()
  expect(sent).toHaveLength(2)

  quote.forget()
  sent[1]!.answer('too late')
  await pause()
  quote.refresh()
  expect(sent).toHaveLength(2)
  expect(events.at(-1)).toBe('idle')
})

test('a lost request is not waited for, and its late failure does not count', async () => {
  const { quote, sent, events } = start()
  quote.ask('1', PAUSE)
  await vi.advanceTimersByTimeAsync(PAUSE + 5000)
  expect(sent).toHaveLength(2)
  sent[0]!.fail()
  await pause()
  sent[1]!.answer('a price')
  await vi.advanceTimersByTimeAsync(20_000)
  expect(sent).toHaveLength(2)
  expect(events).toEqual(['awaited', 'awaited', 'idle', 'a price'])
})

test('a question that lacks its coin waits for it, unless it was given up', async () => {
  const { quote, choose, questions } = start()
  choose(undefined)
  quote.ask('1', PAUSE)
  await pause()
  quote.ask('2', PAUSE)
  await pause()
  expect(questions()).toEqual([])
  choose(' SOL')
  choose(' SOL')
  expect(questions()).toEqual(['2 SOL'])

  choose(undefined)
  quote.ask('3', PAUSE)
  await pause()
  quote.forget()
  choose(' BTC')
  expect(questions()).toEqual(['2 SOL'])
})

test('the other amount stays until its price comes, and goes when none will come', () => {
  const amounts = { base: '0.1', quote: '300' }
  expect(afterEdit(amounts, { side: 'quote', amount: '30' })).toEqual({ base: '0.1', quote: '30' })
  expect(afterEdit(amounts, { side: 'base', amount: '0.' })).toEqual({ base: '0.', quote: '' })
  expect(afterEdit(amounts, { side: 'quote', amount: '' })).toEqual(noAmounts)
})
