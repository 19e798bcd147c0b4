import type { Browser } from '@playwright/test'

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!

/** In milliseconds, on the phone that the limits are meant for: four times what a good desktop needs. */
const WORK_TAKES = 200

/** A fixed piece of work of the kind that a page costs: records, elements, a layout. */
function work() {
  const started = performance.now()
  for (let round = 0; round < 30; round++) {
    const records = Array.from({ length: 1500 }, (_, place) => ({ id: `${(place * 7919) % 1500}`, place }))
    records.sort((one, other) => one.id.localeCompare(other.id))
    const list = document.createElement('div')
    for (const { id, place } of records.slice(0, 150)) {
      const row = document.createElement('div')
      row.style.cssText = `display: flex; padding: ${place % 9}px`
      row.append(...JSON.stringify({ id, place }).split(','))
      list.append(row)
    }
    document.body.append(list)
    list.getBoundingClientRect()
    list.remove()
  }
  return performance.now() - started
}

/** Tells how many times slower the processor has to be now. */
export type GetThrottlingRate = () => Promise<number>

/**
 * So that the figures are the same on every machine. Where others share the processor, its speed changes from one
 * second to the next: it is measured before each figure.
 */
export async function calibrateCpuThrottling(browser: Browser): Promise<GetThrottlingRate> {
  const page = await browser.newPage()
  // The first rounds still compile.
  for (let round = 0; round < 6; round++) await page.evaluate(work)
  return async () => {
    const times: number[] = []
    for (let round = 0; round < 3; round++) times.push(await page.evaluate(work))
    return Math.max(1, WORK_TAKES / median(times))
  }
}
