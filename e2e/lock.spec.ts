import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { enterPin, openByLink, signIn, stayInBackground } from './steps'

const pinScreen = (page: Page) => page.getByText('Enter your PIN code to login')

test('a prompt waits behind the PIN screen, and gets its whole time again afterwards', async ({
  page,
  sandbox,
}) => {
  await page.clock.install()
  const account = await sandbox.createAccount('new')
  await signIn(page, account)
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_INTRO')
  await page.getByTestId('button-Continue').click()
  const prompt = page.getByText('Zorvi Wallet created')
  await expect(prompt).toBeVisible()

  await stayInBackground(page, 16_000)
  await expect(pinScreen(page)).toBeVisible()
  await expect(prompt).toBeHidden()
  await enterPin(page, '111111')
  await expect(page.getByText('Wrong PIN')).toBeVisible()

  await enterPin(page, account.pin)
  await expect(prompt).toBeVisible()
  await expect(pinScreen(page)).toBeHidden()
  await expect(page.getByText('Link your wallets')).toBeHidden()
  await page.clock.runFor(4000)
  await expect(page.getByText('Link your wallets')).toBeVisible()
})

test('the customer can leave every page that a link opens', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  const passcode = page.getByText('Device passcode required')
  await openByLink(page, '/goToRoute?routeName=PASSCODE_RESTRICITON')
  await expect(passcode).toBeVisible()
  await page.goBack()
  await expect(passcode).toBeHidden()
  await openByLink(page, '/goToRoute?routeName=PASSCODE_RESTRICITON')
  await page.getByTestId('closeModal').click()
  await expect(passcode).toBeHidden()

  const recovery = page.getByText('Recover your Wallet')
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_CLOUD_RECOVERY&flow=recovery&presentation=modal')
  await expect(recovery).toBeVisible()
  await page.goBack()
  await expect(recovery).toBeHidden()

  await openByLink(page, '/goToRoute?routeName=SETTINGS_MODAL&screen=Re_Authenticate')
  await expect(page.getByTestId('Security-button')).toBeVisible()
  await expect(pinScreen(page)).toBeHidden()
})
