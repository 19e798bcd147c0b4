import { expect, test } from './fixtures'
import { openByLink, signIn, unlinkElsewhere } from './steps'

for (const emptyValues of ['left-out', 'null'] as const) {
  test.describe(`where the backend's empty values are ${emptyValues}`, () => {
    test.use({ emptyValues })

    test('a customer without a backup is told, and finds the settings', async ({ page, sandbox }) => {
      await signIn(page, await sandbox.createAccount('complete'))
      await expect(page.getByText('Backup your account')).toBeVisible()
      await openByLink(page, '/goToRoute?routeName=SETTINGS_MODAL')
      await page.getByText('Maria Silva').click()
      await expect(page.getByText('Personal profile')).toBeVisible()
    })

    test('a customer without linked wallets is led to linking one', async ({ page, sandbox }) => {
      const account = await sandbox.createAccount('complete')
      await signIn(page, account)
      await unlinkElsewhere(page, account)
      await page.getByRole('button', { name: 'Linked' }).click()
      // Until the new list has loaded, the app shows the old wallet.
      await expect(page.getByText('No connected wallet')).toBeVisible()
      await page.getByTestId('action-Cash out').click()
      await expect(page.getByText('Link your wallets')).toBeVisible()
    })

    test('a friend who has not begun has done no step', async ({ page, sandbox }) => {
      await signIn(page, await sandbox.createAccount('complete'))
      await openByLink(page, '/goToRoute?routeName=ReferralsList')
      await expect(page.getByText('0 of 3').first()).toBeVisible()
    })

    test('euros are exchanged into dollars', async ({ page, sandbox }) => {
      await signIn(page, await sandbox.createAccount('complete'))
      await page.getByText('Exchange', { exact: true }).click()
      await page.getByTestId('base-input').fill('100')
      await expect(page.getByTestId('quote-input')).toHaveValue('108')
      await page.getByTestId('review-button').click()
      await page.getByTestId('magic-wallet-exchange-review-primary-button').click()
      await expect(page.getByText('Exchange completed')).toBeVisible()
    })
  })
}
