import type { Page } from '@playwright/test'
import { expect, test, type SandboxControl, type TestAccount } from './fixtures'
import { enterPin, expectHome, dropNextResponse, openByLink, signIn } from './steps'

const REVIEW = 'magic-wallet-trading-order-primary-button'
const CONFIRM = 'magic-wallet-trading-review-primary-button'

async function openOrder(page: Page, account: TestAccount, symbol: string) {
  await signIn(page, account)
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_TRADING')
  await page.getByTestId(`${symbol}-cell-item`).click()
  await page.getByTestId('magic-wallet-trading-asset-details-buy-button').click()
}

/** Goes from the market to the review of an order. */
async function buy(page: Page, sandbox: SandboxControl, symbol: string, amount: string) {
  const account = await sandbox.createAccount('complete')
  await openOrder(page, account, symbol)
  await enter(page, amount)
  return account
}

/**
 * Replaces the default amount of the order, by the whole balance if no amount is given. Opens the review as soon as
 * the new price has loaded.
 */
async function enter(page: Page, amount?: string) {
  const received = page.getByTestId('quote-input')
  await expect(received).toHaveValue(/\d/)
  const first = await received.inputValue()
  if (amount) await page.getByTestId('base-input').fill(amount)
  else await page.getByTestId('sourceAsset-max-button').click()
  await expect(received).not.toHaveValue(first)
  await page.getByTestId(REVIEW).click()
  await expect(page.getByTestId(CONFIRM)).toBeVisible()
}

const started = (page: Page) => page.getByText(/Trade started$/)

test('buys a coin, sees the position and sells all of it', async ({ page, sandbox }) => {
  // Two trades, and the first takes a while to complete.
  test.slow()
  await buy(page, sandbox, 'LINK', '100')
  await page.getByTestId(CONFIRM).click()
  await expect(started(page)).toBeVisible()
  await expect(page.getByRole('heading', { name: 'USDC to LINK' })).toBeVisible()
  await expect(page.getByText('Completed')).toBeVisible({ timeout: 15_000 })
  await page.goBack()

  await page.getByTestId('LINK-position').click()
  await page.getByTestId('magic-wallet-trading-asset-details-sell-button').click()
  await enter(page)
  await page.getByTestId(CONFIRM).click()
  await expect(page.getByText(/USDC Trade started$/)).toBeVisible()
  await expect(page.getByRole('heading', { name: 'LINK to USDC' })).toBeVisible()
  await expect(page.getByText('Completed')).toBeVisible({ timeout: 15_000 })
  await page.goBack()
  await expect(page.getByTestId('LINK-position')).toBeHidden()
})

test('the price is polled until the customer confirms, and the customer gets the last one', async ({
  page,
  sandbox,
}) => {
  // Prices move every five seconds.
  test.slow()
  await buy(page, sandbox, 'LINK', '1000')
  const total = page.getByText(/^[\d. ]+ LINK$/)
  const ordered = await total.textContent()
  await expect(total).not.toHaveText(ordered!, { timeout: 15_000 })
  const confirmed = await total.textContent()
  await sandbox.addFault({ path: 'magic-wallet/build-magic-trade', kind: 'late', delay: 7000 })
  await page.getByTestId(CONFIRM).click()
  await expect(started(page)).toBeVisible({ timeout: 15_000 })
  await expect(total).toHaveText(confirmed!)
})

test('a refused trade leads back to the order, with reloaded balances', async ({ page, sandbox }) => {
  await buy(page, sandbox, 'LINK', '100')
  const body = { error: { message: 'The market is closed' } }
  await sandbox.addFault({ path: 'magic-wallet/build-magic-trade', kind: 'fail', status: 400, body })
  const balances = page.waitForRequest('**/magic-wallet/balances')
  await page.getByTestId(CONFIRM).click()
  await expect(page.getByText('The market is closed')).toBeVisible()
  await balances
  await page.getByTestId(REVIEW).click()
  await page.getByTestId(CONFIRM).click()
  await expect(started(page)).toBeVisible()
})

test('a trade whose response was lost is sent again, and carried out once', async ({ page, sandbox }) => {
  await buy(page, sandbox, 'LINK', '100')
  await dropNextResponse(page)
  await page.getByTestId(CONFIRM).dblclick()
  await expect(page.getByText('We got no answer.')).toBeVisible()
  await expect(page.getByText('We got no answer.')).toBeHidden()
  await page.getByTestId(CONFIRM).click()
  await expect(started(page)).toBeVisible()
  await expect(page.getByRole('heading', { name: 'USDC to LINK' })).toBeVisible()
  await page.goBack()
  await expect(page.getByText('-$100.00')).toHaveCount(1)
})

test('leaving a trade whose response was lost leads to the home page', async ({ page, sandbox }) => {
  await buy(page, sandbox, 'LINK', '100')
  await dropNextResponse(page)
  await page.getByTestId(CONFIRM).click()
  await expect(page.getByText('We got no answer.')).toBeVisible()
  await expect(page.getByText('We got no answer.')).toBeHidden()
  await page.goBack()
  await expectHome(page)
})

test('a large trade asks for the PIN again after going back or after a wrong PIN, and updates the price', async ({
  page,
  sandbox,
}) => {
  const { pin } = await buy(page, sandbox, 'LINK', '1200')
  const pinPrompt = page.getByText('Enter your PIN code to perform this action')
  await page.getByTestId(CONFIRM).click()
  await expect(pinPrompt).toBeVisible()
  await page.getByRole('button', { name: 'Back', exact: true }).last().click()
  await page.getByTestId(CONFIRM).click()
  await expect(pinPrompt).toBeVisible()
  const newPrice = page.waitForRequest(/estimate-trade/)
  await enterPin(page, '975310')
  await newPrice
  await page.getByTestId(CONFIRM).click()
  await enterPin(page, pin)
  await expect(started(page)).toBeVisible()
})

test('an order waits for the balances, and requests the price again when there is no response', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete')
  await sandbox.addFault({ path: 'magic-wallet/balances', kind: 'fail', status: 500, times: 3 })
  await sandbox.addFault({ path: 'trade/estimate-trade', kind: 'hang' })
  await openOrder(page, account, 'LINK')
  await expect(page.getByTestId(REVIEW)).toHaveText('Review')
  await expect(page.getByText('Add money before continuing')).toBeHidden()
  await expect(page.getByText('Balance $1 250.75')).toBeVisible()
  await expect(page.getByTestId('base-input')).toHaveValue('250.15')
  await expect(page.getByTestId('quote-input')).toHaveValue(/\d/)
  await page.getByTestId(REVIEW).click()
  await expect(page.getByTestId(CONFIRM)).toBeVisible()
})

test('a customer who has only euros is led to an exchange', async ({ page, sandbox }) => {
  await openOrder(page, await sandbox.createAccount('complete', undefined, { but: ['no-dollars'] }), 'LINK')
  await expect(page.getByText('Exchange your EUR to USD')).toBeVisible()
  await page.getByTestId(REVIEW).click()
  await expect(page.getByRole('heading', { name: 'Exchange', exact: true })).toBeVisible()
})
