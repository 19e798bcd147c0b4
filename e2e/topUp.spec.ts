import type { Page } from '@playwright/test'
import { callBackend, transactionsOf } from './backend'
import { expect, test, type SandboxControl, type TestAccount } from './fixtures'
import { answerPrompt, openByLink, readMessage, signIn } from './steps'

const ETH = '7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c01'

const transferButton = (page: Page) => page.getByTestId('order-summary-primary-button')

/** An account whose recurring buy turns bank transfers into ether. A top-up with euros therefore needs an order. */
async function accountWithoutStandingOrder(page: Page, sandbox: SandboxControl, history?: number) {
  const account = await sandbox.createAccount('complete', undefined, { history })
  const [linked] = await callBackend<{ id: string }[]>(page, account, 'wallet/all/external-crypto')
  await callBackend(page, account, 'user/autobuyconfig/update', { assetId: ETH, walletId: linked!.id })
  return account
}

async function reviewTopUp(page: Page, account: TestAccount, amount: string) {
  await signIn(page, account)
  await page.getByText('Add money').first().click()
  await expect(page.getByTestId('top-up-primary-button')).toHaveText('Choose amount')
  await page.getByTestId('top-up-primary-button').click()
  await page.getByTestId('quote-input').fill(amount)
  await page.getByTestId('amount-primary-button').click()
}

/** The amounts of the orders that wait for a transfer. */
async function waitingOrders(page: Page, account: TestAccount) {
  const groups = await transactionsOf(page, account, 'MAGIC_BANK_ON_RAMP')
  return groups.filter(group => group.transactionStepsStatus === 'WAITING').map(group => group.mainAmount)
}

test('a new customer can order a top-up without returning to the home page after the wallet was created', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('verified')
  const record = page.waitForResponse(answer => answer.url().endsWith('/magic-wallet/') && answer.ok())
  await reviewTopUp(page, account, '25')
  await record
  // Now the chain has confirmed the wallet.
  await sandbox.passTime(10_000)
  await transferButton(page).click()
  await expect(page.getByText('Top-up created')).toBeVisible()
})

test('a new customer whose wallet could not be created can order a top-up at the second try', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('verified')
  await sandbox.addFault({ path: 'magic-wallet/build-magic-wallet', kind: 'fail', status: 500 })
  const refused = page.waitForResponse(answer => answer.url().endsWith('/build-magic-wallet'))
  await reviewTopUp(page, account, '25')
  await refused
  const record = page.waitForResponse(answer => answer.url().endsWith('/magic-wallet/') && answer.ok())
  await transferButton(page).click()
  await readMessage(page, 'Your wallet is still being set up')
  await record
  await sandbox.passTime(10_000)
  await transferButton(page).click()
  await expect(page.getByText('Top-up created')).toBeVisible()
})

test('money comes by bank: ordered, explained, and watched until it is there', async ({ page, sandbox }) => {
  const account = await accountWithoutStandingOrder(page, sandbox, 1)
  await reviewTopUp(page, account, '25')
  await expect(page.getByText('€25.00', { exact: true })).toBeVisible()
  await transferButton(page).click()
  await expect(page.getByText('Top-up created')).toBeVisible()
  await page.getByTestId('button-See bank details').click()

  await expect(page.getByText('25.1 EUR')).toBeVisible()
  await expect(page.getByText('Your funds will land as crypto')).toBeVisible()
  await expect(page.getByText('Maria Silva')).toBeVisible()
  await page.getByTestId('transfer-from-bank-primary-button').click()
  await expect(page.getByText('+€25.00').last()).toBeVisible()
  await expect(page.getByText('4 of 4 Done')).toBeVisible({ timeout: 40_000 })
  await page.getByTestId('closeModal').click()
  await expect(page.getByText('2 505.50').first()).toBeVisible()
})

test('an order that still waits is replaced only when the customer agrees', async ({ page, sandbox }) => {
  const account = await accountWithoutStandingOrder(page, sandbox)
  await reviewTopUp(page, account, '30')
  await transferButton(page).click()
  await expect(page.getByText('Replace previous order?')).toBeVisible()
  await answerPrompt(page, 'Cancel')
  await expect(page.getByTestId('top-up-primary-button')).toBeVisible()
  expect(await waitingOrders(page, account)).toEqual(['150'])

  await page.getByTestId('top-up-primary-button').click()
  await page.getByTestId('quote-input').fill('30')
  await page.getByTestId('amount-primary-button').click()
  await transferButton(page).click()
  await answerPrompt(page, 'Confirm')
  await expect(page.getByText('Top-up created')).toBeVisible()
  expect(await waitingOrders(page, account)).toEqual(['30'])

  // The order of this review is now waiting too, so pressing the button again asks before it replaces that one.
  await page.getByTestId('button-See bank details').click()
  await expect(page.getByText('Before you send')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await transferButton(page).click()
  await expect(page.getByText('Replace previous order?')).toBeVisible()
})

test('an order whose response was lost is not placed again without asking', async ({ page, sandbox }) => {
  const account = await accountWithoutStandingOrder(page, sandbox, 1)
  await reviewTopUp(page, account, '40')
  // The response is lost every time, because a browser repeats a request by itself when the connection breaks.
  await page.route('**/banking/buy', async route => {
    await route.fetch()
    await route.abort('failed')
  })
  await transferButton(page).click()
  await expect(page.getByText('Failed to create order')).toBeVisible()
  await page.getByTestId('button-Try again').click()
  await page.unroute('**/banking/buy')

  await page.getByTestId('amount-primary-button').click()
  await transferButton(page).click()
  await expect(page.getByText('Replace previous order?')).toBeVisible()
  expect(await waitingOrders(page, account)).toEqual(['40'])
})

test('a customer who follows a link while the order is placed sees the result after going back', async ({
  page,
  sandbox,
}) => {
  const account = await accountWithoutStandingOrder(page, sandbox, 1)
  await reviewTopUp(page, account, '40')
  await sandbox.addFault({ path: 'banking/buy', kind: 'late', delay: 1500 })
  await transferButton(page).click()
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW')
  await expect.poll(() => waitingOrders(page, account)).toEqual(['40'])
  await page.getByTestId('amount-input').fill('12.5')
  await expect(page.getByText('Top-up created')).toBeHidden()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('Top-up created')).toBeVisible()
  await expect(page.getByText('Before you send')).toBeVisible()
})

test('without a network the customer sees that the order failed', async ({ page, sandbox }) => {
  const account = await accountWithoutStandingOrder(page, sandbox, 1)
  await reviewTopUp(page, account, '40')
  await expect(transferButton(page)).toBeVisible()
  await page.context().setOffline(true)
  await transferButton(page).click()
  await expect(page.getByText('Failed to create order')).toBeVisible()
  await page.getByTestId('button-Try again').click()
  await expect(page.getByTestId('amount-primary-button')).toBeVisible()
})

test('amounts outside the limits do not lead to the review', async ({ page, sandbox }) => {
  await reviewTopUp(page, await accountWithoutStandingOrder(page, sandbox, 1), '5')
  await expect(page.getByText('Min. amount is 10.00')).toBeVisible()
  // 0 does not count as a new amount, so the message about the minimum stays.
  await page.getByTestId('quote-input').fill('0')
  await expect(page.getByText('Min. amount is 10.00')).toBeVisible()
  await page.getByTestId('quote-input').fill('15001')
  await page.getByTestId('amount-primary-button').click()
  await expect(page.getByText('Max. amount is 15 000.00')).toBeVisible()
  await expect(page.getByTestId('amount-primary-button')).toHaveAttribute('aria-disabled', 'true')
})

test('a customer whose recurring buy is euros sees the bank details at once', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByText('Add money').first().click()
  await page.getByTestId('top-up-primary-button').click()
  await expect(page.getByText('Transfer to your account')).toBeVisible()
  await page.getByTestId('BIC and Address-copy').click()
  await expect(page.getByText('Gedimino pr., 1, Vilnius, 01103, Lithuania')).toBeVisible()
})
