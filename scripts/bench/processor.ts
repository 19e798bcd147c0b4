import type { Browser } from '@playwright/test'
import { median } from './signedIn'

/** How long the work below takes on the phone that the limits are meant for, in milliseconds. */
const WORK_TAKES = 250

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

/** How many times slower this machine's processor must be, so that the figures are the same on every machine. */
export async function findSlowdown(browser: Browser): Promise<number> {
  const page = await browser.newPage()
  const times: number[] = []
  for (let round = 0; round < 15; round++) times.push(await page.evaluate(work))
  await page.close()
  // The first rounds still compile.
  return WORK_TAKES / median(times.slice(5))
}
