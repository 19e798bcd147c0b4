import type { Browser } from '@playwright/test'

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!

/**
 * How long `work` takes on the phone that the limits are meant for, in milliseconds: four times as long as on a good
 * desktop.
 */
const WORK_DURATION = 200

/** A fixed piece of work, similar to opening a page: it sorts records, creates elements and computes a layout. */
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

/** The factor by which the browser has to slow down the processor now. */
export type GetThrottlingRate = () => Promise<number>

/**
 * Makes the results comparable between machines. On a shared machine the speed of the processor changes from second to
 * second, so call the returned function before each measurement.
 */
export async function calibrateCpuThrottling(browser: Browser): Promise<GetThrottlingRate> {
  const page = await browser.newPage()
  // In the first rounds the browser still compiles the code.
  for (let round = 0; round < 6; round++) await page.evaluate(work)
  return async () => {
    const times: number[] = []
    for (let round = 0; round < 3; round++) times.push(await page.evaluate(work))
    return Math.max(1, WORK_DURATION / median(times))
  }
}
