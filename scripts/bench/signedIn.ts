import type { Browser } from '@playwright/test'
import { createSandbox } from '../../sandbox/app'
import { serve } from '../../sandbox/serve'
import type { GetThrottlingRate } from './cpuThrottling'

/** Signs in a customer with the given number of transactions. `setSlow` turns the CPU throttling on and off. */
export async function openHome(browser: Browser, getThrottlingRate: GetThrottlingRate, history: number) {
  const { address } = await serve(createSandbox({ webRoot: 'dist/web', log: () => {} }), 0)
  const answer = await fetch(`${address}/sandbox/accounts`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ preset: 'complete', history }),
  })
  const { email, pin } = (await answer.json()) as { email: string; pin: string }

  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  // The TypeScript runner wraps named functions in `__name`, also those that Playwright runs in the page.
  await page.addInitScript('globalThis.__name = named => named')
  await page.goto(address)
  await page.getByTestId('button-Login').click()
  await page.getByPlaceholder('Email').fill(email)
  await page.getByTestId('button-Continue with email').click()
  await page.getByText('Enter your PIN code to login').waitFor()
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click()
  await page.getByRole('button', { name: 'Transfers', exact: true }).last().waitFor()
  await page.waitForTimeout(2500)

  const devTools = await context.newCDPSession(page)
  const setSlow = async (isSlow: boolean) =>
    devTools.send('Emulation.setCPUThrottlingRate', { rate: isSlow ? await getThrottlingRate() : 1 })
  return { page, setSlow }
}
