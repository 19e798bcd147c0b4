import type { Page } from '@playwright/test'
import { transactionsOf } from './backend'
import { expect, test, type SandboxControl, type TestAccount } from './fixtures'
import { answerPrompt, expectHome, openByLink, signIn, unlinkElsewhere } from './steps'
import { answerInWallet, approveInWallet, connectWallet, linkPhantom } from './walletApp'

/** The link to a screen that has nothing to do with linked wallets. */
const ELSEWHERE = '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW'

const add = (page: Page) => page.getByTestId('button-Add EUR')

async function pickToken(page: Page, account: TestAccount, token: string) {
  await signIn(page, account)
  await page.getByText('Add money').first().click()
  await page.getByTestId('CRYPTO_TRANSFER').click()
  await page.getByTestId('top-up-primary-button').click()
  await page.getByTestId(`asset-${token}`).first().click()
}

async function reviewTopUp(page: Page, account: TestAccount, token: string, amount: string) {
  await pickToken(page, account, token)
  await page.getByTestId('quote-input').fill(amount)
  await page.getByTestId('amount-primary-button').click()
  await expect(page.getByText(`€${amount}.00`, { exact: true })).toBeVisible()
}

/** The status of each top-up order, the newest first. */
async function orders(page: Page, account: TestAccount) {
  const groups = await transactionsOf(page, account, 'MAGIC_BRIDGING')
  return groups.map(({ transactionStepsStatus }) => transactionStepsStatus)
}

// Wallet apps and transfers take a while.
test.slow()

const newAccount = (sandbox: SandboxControl, history?: number) =>
  sandbox.createAccount('complete', undefined, { history })

test('coins of a linked wallet become euros: the wallet refuses first, then pays once', async ({
  page,
  sandbox,
}) => {
  const account = await newAccount(sandbox, 1)
  await reviewTopUp(page, account, 'ETH', '50')
  await add(page).click()
  await connectWallet(page)
  await answerInWallet(page, 'Decline')
  await expect(page.getByText('The transaction was refused in the wallet app')).toBeVisible()
  await page.getByTestId('button-Try again').click()
  await answerInWallet(page, 'Confirm')
  await expect(page.getByText('You’ve toped up €50.00')).toBeVisible()
  await expect(page.getByText(/^\+€(50|49)\./).first()).toBeVisible()
  await expect.poll(() => orders(page, account), { timeout: 20_000 }).toEqual(['DONE'])

  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_TOPUP_REVIEW')
  await expectHome(page)
  await expect(add(page)).toBeHidden()
})

test('a top-up from a wallet that was unlinked on another device leads to the page for linking one', async ({
  page,
  sandbox,
}) => {
  const account = await newAccount(sandbox, 1)
  await reviewTopUp(page, account, 'ETH', '50')
  await unlinkElsewhere(page, account)
  await add(page).click()
  await expect(page.getByText('This wallet was not found')).toBeVisible()
  await expect(page.getByTestId('Connect a new wallet-button')).toBeVisible()
})

test('a wallet that has paid without responding is not asked to pay again', async ({ page, sandbox }) => {
  const account = await newAccount(sandbox, 1)
  await reviewTopUp(page, account, 'ETH', '50')
  await add(page).click()
  await connectWallet(page)
  await answerInWallet(page, 'Confirm and never answer')
  await expect(page.getByText('We got no answer')).toBeVisible()
  await page.getByTestId('bottomsheet-close-button').click()
  // The payment appears on the chain, although the wallet app did not respond.
  await expect(page.getByText('5 of 5 Done')).toBeVisible({ timeout: 20_000 })
  expect(await orders(page, account)).toEqual(['DONE'])
})

test('a top-up pauses while the customer is on another screen, and continues after going back', async ({
  page,
  sandbox,
}) => {
  await page.clock.install()
  const account = await newAccount(sandbox, 1)
  await reviewTopUp(page, account, 'ETH', '50')
  await add(page).click({ trial: true })
  // The wallet app opens one second after the press. Without a paused clock, a busy machine could open the link too
  // late.
  await page.clock.pauseAt(Date.now() + 1000)
  await add(page).click()
  await expect(page.getByText('Connecting wallet')).toBeVisible()
  await openByLink(page, ELSEWHERE)
  await expect(page.getByTestId('amount-input')).toBeVisible()
  await page.clock.resume()
  await page.getByTestId('amount-input').fill('12.5')
  // Long enough for the wallet app to open, if it did.
  await page.waitForTimeout(3000)
  await expect(page.getByText('Zorvi wants to connect')).toBeHidden()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('Zorvi wants to connect')).toBeVisible()

  await openByLink(page, ELSEWHERE)
  await expect(page.getByTestId('amount-input')).toBeVisible()
  await approveInWallet(page)
  await page.getByTestId('amount-input').fill('12.5')
  await page.waitForTimeout(3000)
  await expect(page.getByText('Zorvi asks for a payment')).toBeHidden()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await answerInWallet(page, 'Confirm')
  await expect(page.getByText('You’ve toped up €50.00')).toBeVisible()
})

test('a top-up that still waits is replaced only when the customer agrees', async ({ page, sandbox }) => {
  const account = await newAccount(sandbox)
  await reviewTopUp(page, account, 'ETH', '50')
  const before = await orders(page, account)
  expect(before[0]).toBe('WAITING')
  await add(page).click()
  await expect(page.getByText('Replace previous top-up?')).toBeVisible()
  await answerPrompt(page, 'Cancel')
  await expect(page.getByTestId('amount-primary-button')).toBeVisible()
  expect(await orders(page, account)).toEqual(before)

  await page.getByTestId('amount-primary-button').click()
  await add(page).click()
  await answerPrompt(page, 'Confirm')
  await connectWallet(page)
  expect(await orders(page, account)).toEqual(['WAITING', 'CANCELLED', ...before.slice(1)])
})

test('a token that the own wallet supports is sent there without an order', async ({ page, sandbox }) => {
  const account = await newAccount(sandbox, 1)
  await reviewTopUp(page, account, 'EURA', '20')
  await expect(page.getByText('Network Fee')).toBeHidden()
  await add(page).click()
  await connectWallet(page, 'another chain')
  await answerInWallet(page, 'Confirm')
  await expect(page.getByText('Zorvi asks for a payment')).toBeVisible()
  await answerInWallet(page, 'Confirm')
  await expect(page.getByText('You’ve toped up €20.00')).toBeVisible()
  await expect(page.getByText('3 of 3 Done')).toBeVisible({ timeout: 20_000 })
  expect(await orders(page, account)).toEqual([])
})

test('Phantom pays for a top-up in dollars, which replaced the euros', async ({ page, sandbox }) => {
  const account = await newAccount(sandbox, 1)
  await linkPhantom(page, account)
  await pickToken(page, account, 'SOL')
  await page.getByTestId('quote-input-container').click()
  await page.getByRole('radio', { name: 'USD' }).click()
  await page.getByTestId('quote-input').fill('30')
  await page.getByTestId('amount-primary-button').click()
  await expect(page.getByText('In a few minutes').last()).toBeVisible()
  await page.getByTestId('button-Add USD').click()
  await expect(page.getByText('Zorvi asks it to connect')).toBeVisible()
  await answerInWallet(page, 'Confirm')
  await expect(page.getByText('Zorvi asks it to pay')).toBeVisible()
  await answerInWallet(page, 'Confirm')
  await expect(page.getByText('You’ve toped up $30.00')).toBeVisible()
  await expect(page.getByText('5 of 5 Done')).toBeVisible({ timeout: 20_000 })
  expect(await orders(page, account)).toEqual(['DONE'])
})
