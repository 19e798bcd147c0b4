import { beforeEach, expect, test, vi } from 'vitest'
import { createLiveQuote } from './liveQuote'
import { afterEdit, noAmounts } from './quotedAmounts'

const DEBOUNCE = 1200

beforeEach(() => vi.useFakeTimers())

/** The test itself decides when each request gets its response. Requests are only sent while there is a coin. */
function start() {
  const sent: { params: string; respond: (text: string) => void; fail: () => void }[] = []
  const events: string[] = []
  const quote = createLiveQuote<string, string>(({ isPending, isRefused }) =>
    events.push(isPending ? 'pending' : isRefused ? 'refused' : 'idle'),
  )
  const choose = (coin?: string) =>
    quote.setHandlers({
      request: params =>
        coin
          ? new Promise((respond, reject) =>
              sent.push({ params: params + coin, respond, fail: () => reject(new Error('no')) }),
            )
          : undefined,
      onResponse: response => events.push(response),
      onError: () => events.push('failed'),
    })
  choose(' ETH')
  return { quote, sent, events, choose, requests: () => sent.map(({ params }) => params) }
}

const waitForDebounce = () => vi.advanceTimersByTimeAsync(DEBOUNCE)

test('a burst of edits sends one request, for the last text', async () => {
  const { quote, sent, events, requests } = start()
  for (const text of ['1', '15', '150']) quote.ask(text, DEBOUNCE)
  await waitForDebounce()
  expect(requests()).toEqual(['150 ETH'])
  sent[0]!.respond('price of 150')
  await waitForDebounce()
  expect(events).toEqual(['pending', 'pending', 'idle', 'price of 150'])
})

test('the response to an older request is dropped, and so is its failure', async () => {
  const { quote, sent, events } = start()
  quote.ask('1', DEBOUNCE)
  await waitForDebounce()
  quote.ask('2', DEBOUNCE)
  await waitForDebounce()
  quote.ask('3', DEBOUNCE)
  sent[0]!.respond('price of 1')
  sent[1]!.fail()
  await waitForDebounce()
  sent[2]!.respond('price of 3')
  await waitForDebounce()
  expect(events.filter(event => event !== 'pending')).toEqual(['idle', 'price of 3'])
})

test('a refresh sends the latest request again, unless it is pending or has been dropped', async () => {
  const { quote, sent, events } = start()
  quote.refresh()
  quote.ask('1', DEBOUNCE)
  quote.refresh()
  expect(sent).toHaveLength(0)
  await waitForDebounce()
  quote.refresh()
  expect(sent).toHaveLength(1)
  sent[0]!.fail()
  await waitForDebounce()
  expect(events.slice(-2)).toEqual(['refused', 'failed'])
  quote.refresh()
  expect(sent).toHaveLength(2)

  quote.forget()
  sent[1]!.respond('too late')
  await waitForDebounce()
  quote.refresh()
  expect(sent).toHaveLength(2)
  expect(events.at(-1)).toBe('idle')
})

test('a lost request is sent again, and its late failure is ignored', async () => {
  const { quote, sent, events } = start()
  quote.ask('1', DEBOUNCE)
  await vi.advanceTimersByTimeAsync(DEBOUNCE + 5000)
  expect(sent).toHaveLength(2)
  sent[0]!.fail()
  await waitForDebounce()
  sent[1]!.respond('a price')
  await vi.advanceTimersByTimeAsync(20_000)
  expect(sent).toHaveLength(2)
  expect(events).toEqual(['pending', 'pending', 'idle', 'a price'])
})

test('a request that lacks its coin waits for it, unless it is dropped', async () => {
  const { quote, choose, requests } = start()
  choose(undefined)
  quote.ask('1', DEBOUNCE)
  await waitForDebounce()
  quote.ask('2', DEBOUNCE)
  await waitForDebounce()
  expect(requests()).toEqual([])
  choose(' SOL')
  choose(' SOL')
  expect(requests()).toEqual(['2 SOL'])

  choose(undefined)
  quote.ask('3', DEBOUNCE)
  await waitForDebounce()
  quote.forget()
  choose(' BTC')
  expect(requests()).toEqual(['2 SOL'])
})

test('the other amount stays until its price arrives, and is cleared if none will arrive', () => {
  const amounts = { base: '0.1', quote: '300' }
  expect(afterEdit(amounts, { side: 'quote', amount: '30' })).toEqual({ base: '0.1', quote: '30' })
  expect(afterEdit(amounts, { side: 'base', amount: '0.' })).toEqual({ base: '0.', quote: '' })
  expect(afterEdit(amounts, { side: 'quote', amount: '' })).toEqual(noAmounts)
})
