import type { Page } from '@playwright/test'
import { expect, test, type SandboxControl } from './fixtures'
import { enterPin, signIn } from './steps'

const BUILD = 'magic-wallet/build-magic-single-pool-deposit'

const confirmButton = (page: Page) => page.getByTestId('earn-deposit-review-primary-button')
const closeMessage = (page: Page) => page.getByTestId('bottomsheet-close-button').click()

/** Goes from the home page to a vault. */
async function openVault(page: Page, sandbox: SandboxControl, vault: string) {
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)
  await page.getByText('Savings', { exact: true }).first().click()
  await page.getByTestId(`pool-item-${vault}`).click()
  return account
}

async function reviewDeposit(page: Page, amount: string) {
  await expect(page.getByText('Balance: $1 ')).toBeVisible()
  await page.getByTestId('amount-input').fill(amount)
  await page.getByTestId('earn-overview-primary-button').click()
  await expect(confirmButton(page)).toHaveText('Deposit USD')
}

async function expectDetails(page: Page, headline: string | RegExp) {
  await expect(page.getByText('Deposit details')).toBeVisible({ timeout: 15_000 })
  await expect(page.getByText(headline).last()).toBeVisible()
  await expect(page.getByText('Completed')).toBeVisible({ timeout: 15_000 })
  await page.getByTestId('closeModal').click()
}

test('a first deposit leads to its stake, and a second one of the same amount counts too', async ({
  page,
  sandbox,
}) => {
  await openVault(page, sandbox, 'USD Vault')
  await reviewDeposit(page, '100')
  await confirmButton(page).click()
  await expect(page.getByText('100.00 USD Deposited')).toBeVisible()
  // A quick customer opens the stake before the deposit has arrived.
  await closeMessage(page)
  await page.getByTestId('closeModal').click()
  await expect(page.getByText('$99.99').last()).toBeVisible({ timeout: 15_000 })

  await page.getByRole('button', { name: 'Deposit' }).last().click()
  await reviewDeposit(page, '100')
  await confirmButton(page).click()
  await expectDetails(page, '+$100.00')
  await expect(page.getByText('$199.98').last()).toBeVisible({ timeout: 15_000 })
})

test('a whole stake can be withdrawn', async ({ page, sandbox }) => {
  await openVault(page, sandbox, 'EUR Vault')
  await page.getByRole('button', { name: 'Withdraw' }).click()
  await expect(page.getByText(/^Balance: €15\d/)).toBeVisible()
  await page.getByTestId('amount-slider').fill('100')
  await expect(page.getByTestId('amount-percent')).toHaveText('100%')
  await page.getByTestId('earn-withdraw-primary-button').click()
  await confirmButton(page).click()
  await expect(page.getByText(/^15\d\.\d\d EUR withdrawn$/)).toBeVisible()
  await expectDetails(page, /^-€15\d\.\d\d$/)
  await page.getByRole('button', { name: 'Close' }).last().click()
  await expect(page.getByText('EUR Vault Savings').last()).toBeVisible()
  await expect(page.getByTestId('amount-slider')).toBeHidden()
})

test('a refused deposit leads back to the amount', async ({ page, sandbox }) => {
  await openVault(page, sandbox, 'USD Vault')
  const body = { error: { message: 'This vault is full' } }
  await sandbox.addFault({ path: BUILD, kind: 'fail', status: 400, body })
  await reviewDeposit(page, '100')
  await expect(page.getByText('This vault is full')).toBeVisible()
  await closeMessage(page)
  await expect(confirmButton(page)).toBeHidden()
  await expect(page.getByTestId('amount-input')).toHaveValue('100')
})

test('a large deposit asks for the PIN, and again after a wrong one', async ({ page, sandbox }) => {
  const account = await openVault(page, sandbox, 'USD Vault')
  await reviewDeposit(page, '1200')
  await enterPin(page, '111111')
  await expect(page.getByText('Wrong PIN')).toBeVisible()
  await closeMessage(page)
  await confirmButton(page).click()
  await expect(page.getByText('Enter your PIN code to perform this action')).toBeVisible()
  await enterPin(page, account.pin)
  await expect(page.getByText('1 200.00 USD Deposited')).toBeVisible()
  await expectDetails(page, '+$1 200.00')
})
