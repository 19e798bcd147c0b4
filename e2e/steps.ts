import type { Page } from '@playwright/test'
import { callBackend } from './backend'
import { expect, type TestAccount } from './fixtures'

/** Every one-time code of the sandbox. */
const CODE = '123456'

export async function enterPin(page: Page, pin: string) {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click()
}

export async function enterCode(page: Page, code = CODE) {
  // A code screen stays in the page under those that it has opened.
  await page.getByTestId('code-cell-0').last().click()
  await page.keyboard.type(code)
}

export const expectHome = (page: Page) =>
  expect(page.getByRole('button', { name: 'Transfers' })).toBeVisible()

/** From the stories, or a link, to the PIN. */
export async function chooseAccount(page: Page, { email }: TestAccount, link = '/') {
  await page.goto(link)
  await page.getByTestId('button-Login').click()
  await page.getByPlaceholder('Email').fill(email)
  await page.getByTestId('button-Continue with email').click()
  await expect(page.getByText('Enter your PIN code to login')).toBeVisible()
}

export async function signIn(page: Page, account: TestAccount) {
  await chooseAccount(page, account)
  await enterPin(page, account.pin)
  await expectHome(page)
}

/** A message that leaves by itself. Its buttons may be gone before they are pressed. */
export async function readMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible()
  await expect(page.getByText(text)).toBeHidden()
}

/** At once: after three seconds such a question answers itself, perhaps before its sheet stands still for a click. */
export const answerQuestion = (page: Page, answer: 'Cancel' | 'Confirm') =>
  page.getByTestId(`button-${answer}`).dispatchEvent('click')

/** Reaches the running app as the link in a mail does. */
export async function openByLink(page: Page, path: string) {
  await page.evaluate(url => {
    const channel = new BroadcastChannel('zorvi-links')
    channel.postMessage({ url })
    channel.close()
  }, new URL(path, page.url()).href)
}

export const openCards = (page: Page) => page.getByRole('button', { name: 'Cards', exact: true }).click()

/** Leaves the app for a while and comes back, as another tab would make it. Needs `page.clock`. */
export async function stayInBackground(page: Page, milliseconds: number, meanwhile?: () => Promise<unknown>) {
  const tell = (state: string) =>
    page.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }))
    }, state)
  await tell('hidden')
  await meanwhile?.()
  await page.clock.fastForward(milliseconds)
  await tell('visible')
}

/** Unlinks a wallet as another device does, or every one. */
export async function unlinkElsewhere(page: Page, account: TestAccount, which = '') {
  const wallets = await callBackend<{ address: string }[]>(page, account, 'wallet/all/external-crypto')
  for (const { address } of wallets.filter(wallet => wallet.address.startsWith(which))) {
    await callBackend(page, account, `wallet/unlink/${address}`, {})
  }
}

/** The backend does what it is asked, and the app never hears of it. Unless told otherwise, money moves. */
export const dropNextResponse = (page: Page, path = 'magic-wallet/user-operations-signed') =>
  page.route(
    `**/${path}`,
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
