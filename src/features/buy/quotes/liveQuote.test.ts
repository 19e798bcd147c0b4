import { beforeEach, expect, test, vi } from 'vitest'
import { createLiveQuote } from './liveQuote'

const PAUSE = 1200

beforeEach(() => vi.useFakeTimers())

/** Each request is answered when the test says so. */
function start() {
  const sent: { question: string; answer: (text: string) => void; fail: () => void }[] = []
  const events: string[] = []
  const quote = createLiveQuote<string, string>(isAwaited => events.push(isAwaited ? 'awaited' : 'idle'))
  quote.answerTo({
    request: question =>
      new Promise((answer, reject) => sent.push({ question, answer, fail: () => reject(new Error('no')) })),
    onAnswer: answer => events.push(answer),
    onError: () => events.push('failed'),
  })
  return { quote, sent, events }
}

const pause = () => vi.advanceTimersByTimeAsync(PAUSE)

test('one burst of edits asks once, for the last text', async () => {
  const { quote, sent, events } = start()
  for (const text of ['1', '15', '150']) quote.ask(text, PAUSE)
  await pause()
  expect(sent.map(({ question }) => question)).toEqual(['150'])
  sent[0]!.answer('price of 150')
  await pause()
  expect(events).toEqual(['awaited', 'idle', 'price of 150'])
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
  expect(events).toEqual(['awaited', 'idle', 'price of 3'])
})

test('it asks again only while there is a question, and never twice at once', async () => {
  const { quote, sent, events } = start()
  quote.refresh()
  quote.ask('1', PAUSE)
  quote.refresh()
  await pause()
  quote.refresh()
  expect(sent).toHaveLength(1)
  sent[0]!.fail()
  await pause()
  quote.refresh()
  expect(sent).toHaveLength(2)

  quote.forget()
  sent[1]!.answer('too late')
  await pause()
  quote.refresh()
  expect(sent).toHaveLength(2)
  expect(events).toEqual(['awaited', 'idle', 'failed', 'awaited', 'idle'])
})
