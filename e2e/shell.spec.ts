import type { Page } from '@playwright/test'
import { expect, test, type TestAccount } from './fixtures'

async function enterPin(page: Page, { pin }: TestAccount) {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click()
}

async function signIn(page: Page, account: TestAccount) {
  await page.goto('/')
  await page.getByText('Login').click()
  await page.getByRole('textbox').fill(account.email)
  await page.getByTestId('button-Continue with email').click()
  await enterPin(page, account)
  await expect(page.getByRole('button', { name: 'Transfers' })).toBeVisible()
}

const pinScreen = (page: Page) => page.getByText('Enter your PIN code to login')

test('a link waits for the PIN and then opens its screen above the home', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('verified')
  await signIn(page, account)

  await page.goto('/goToRoute?routeName=SETTINGS_MODAL')
  await expect(pinScreen(page)).toBeVisible()
  await enterPin(page, account)
  await expect(page.getByRole('button', { name: 'Close' })).toBeVisible()

  await page.goBack()
  await expect(page.getByRole('button', { name: 'Close' })).toBeHidden()
  await expect(page.getByRole('button', { name: 'Transfers' })).toBeVisible()
})

test('after a while away nothing leads past the PIN, and the page is as it was', async ({
  page,
  sandbox,
}) => {
  await page.clock.install()
  const account = await sandbox.createAccount('verified')
  await signIn(page, account)
  await page.getByRole('button', { name: 'Transfers' }).click()

  const setVisibility = (state: string) =>
    page.evaluate(value => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await setVisibility('hidden')
  await page.clock.fastForward(16_000)
  await setVisibility('visible')
  await expect(pinScreen(page)).toBeVisible()

  await page.goBack()
  await expect(pinScreen(page)).toBeVisible()
  await enterPin(page, account)
  await expect(page.getByRole('button', { name: 'Transfers' })).toHaveAttribute('aria-selected', 'true')
})
