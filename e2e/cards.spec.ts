import type { Page } from '@playwright/test'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { expect, test } from './fixtures'
import { enterCode, enterPin, openByLink, openCards, signIn, stayInBackground } from './steps'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('the number of a card shows after the PIN, only on that card and only in the foreground', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete')
  await page.clock.install()
  await signIn(page, account)
  await openCards(page)
  await press(page, 'Details')
  await expect(page.getByText('Just to be safe')).toBeVisible()
  await stayInBackground(page, 16_000)
  await enterPin(page, account.pin)
  const number = page.getByText('5555 5555 5555 4242')
  await expect(number).toBeVisible()

  await stayInBackground(page, 1000, () => expect(number).toBeHidden())
  await expect(number).toBeVisible()

  await press(page, 'All cards')
  await expect(number).toBeHidden()
  await page.getByRole('button', { name: /^Plastic card/ }).click()
  await expect(page.getByText('Your card is on the way')).toBeVisible()
  await press(page, 'All cards')
  // The last card covers the others except for a strip, so click there.
  await page.getByRole('button', { name: /^Virtual card/ }).click({ position: { x: 40, y: 20 } })
  await expect(page.getByText('Forgot Static Password?')).toBeVisible()
  await expect(number).toBeHidden()
  await press(page, 'Details')
  await expect(page.getByText('Just to be safe')).toBeVisible()
})

test("the provider's page shows the card after a code, and closes when another screen opens", async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete')
  const flags = Object.values(FEATURE_FLAGS).filter(flag => flag !== 'app_enable_pci_sensitive_data')
  await sandbox.changeAccount(account.email, { flags })
  await page.clock.install()
  await signIn(page, account)
  await openCards(page)
  await expect(page.getByText('Forgot Static Password?')).toBeVisible()
  await stayInBackground(page, 30_000)
  await enterPin(page, account.pin)
  await press(page, 'Details')
  const provider = page.frameLocator('iframe')
  await provider.getByLabel('Code from your SMS').fill('123456')
  await provider.getByRole('button', { name: 'Continue' }).click()
  await expect(provider.getByText('5555 5555 5555 4242')).toBeVisible()
  await openByLink(page, '/goToRoute?routeName=InviteFriends')
  await expect(page.locator('iframe')).toBeHidden()
})

test('a card is frozen at once, and unfrozen with a code from a mail', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openCards(page)
  await press(page, 'Freeze')
  await expect(page.getByRole('button', { name: 'Unfreeze' })).toBeVisible()
  await press(page, 'Details')
  await expect(page.getByText('Unfreeze your card')).toBeVisible()

  await press(page, 'Unfreeze')
  await page.getByText('Use code').click()
  await enterCode(page)
  await expect(page.getByRole('button', { name: 'Freeze', exact: true })).toBeVisible()
  await expect(page.getByText('Use code')).toBeHidden()
})

test('the cards open on the first press after a first login, even when the identity record loads late', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete')
  await sandbox.addFault({ path: 'kyc/user', kind: 'late', delay: 3000 })
  const cardStatus = page.waitForResponse('**/cards/onboarding-status')
  await signIn(page, account)
  await cardStatus
  await openCards(page)
  await expect(page.getByText('Forgot Static Password?')).toBeVisible()
})
