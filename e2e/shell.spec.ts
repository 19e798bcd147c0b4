import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { enterPin, expectHome, openByLink, signIn, stayInBackground } from './steps'

const pinScreen = (page: Page) => page.getByText('Enter your PIN code to login')

test('a link waits for the PIN and then opens its screen above the home', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('verified')
  await signIn(page, account)

  await page.goto('/goToRoute?routeName=SETTINGS_MODAL')
  await expect(pinScreen(page)).toBeVisible()
  await enterPin(page, account.pin)
  await expect(page.getByTestId('Security-button')).toBeVisible()

  await page.goBack()
  await expect(page.getByTestId('Security-button')).toBeHidden()
  await expectHome(page)
})

test('after time in the background nothing bypasses the PIN, and the page is as it was', async ({
  page,
  sandbox,
}) => {
  await page.clock.install()
  const account = await sandbox.createAccount('verified')
  await signIn(page, account)
  const transfers = page.getByRole('button', { name: 'Transfers' })
  // A click at the very moment when the home page appears can be lost.
  await expect(async () => {
    await transfers.click()
    await expect(transfers).toHaveAttribute('aria-selected', 'true', { timeout: 1000 })
  }).toPass()

  await stayInBackground(page, 16_000)
  await expect(pinScreen(page)).toBeVisible()

  await page.goBack()
  await expect(pinScreen(page)).toBeVisible()
  await enterPin(page, account.pin)
  await expect(transfers).toHaveAttribute('aria-selected', 'true')

  await page.goBack()
  await expect(page.getByRole('button', { name: 'Wallet', exact: true })).toHaveAttribute(
    'aria-selected',
    'true',
  )
})

test('a screen whose code could not be loaded offline can be loaded again', async ({
  page,
  context,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('verified'))
  await context.setOffline(true)
  await page.getByTestId('asset-selector').click()
  await expect(page.getByText('This page could not be loaded')).toBeVisible()
  await page.getByTestId('button-Go back').click()
  await expectHome(page)

  await page.getByTestId('asset-selector').click()
  await expect(page.getByText('This page could not be loaded')).toBeVisible()
  await context.setOffline(false)
  await page.getByTestId('button-Try again').click()
  await expect(page.getByText('Current Account')).toBeVisible()
})

test('a button reacts to a press beside it, but not to one in a text field or to the end of a drag', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW')
  const field = page.getByTestId('amount-input')
  const button = page.getByTestId('topup-asset-input-container')
  const list = page.getByPlaceholder('Search currencies')
  // `hover` waits until the page stops moving.
  await button.hover()
  const [{ x, y, height }, { y: fieldTop }] = [(await button.boundingBox())!, (await field.boundingBox())!]

  await page.mouse.click(x + 10, fieldTop + 1)
  await expect(field).toBeFocused()
  await page.mouse.move(x - 100, y)
  await page.mouse.down()
  await page.mouse.move(x - 5, y)
  await page.mouse.up()
  await expect(list).toBeHidden()

  await page.mouse.click(x + 10, y + height + 4)
  await expect(list).toBeVisible()
})
