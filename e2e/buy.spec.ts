import type { Page } from '@playwright/test'
import { callBackend, transactionsOf } from './backend'
import { expect, test, type SandboxControl, type TestAccount } from './fixtures'
import {
  answerPrompt,
  enterPin,
  openByLink,
  readMessage,
  signIn,
  stayInBackground,
  unlinkElsewhere,
} from './steps'

const reviewButton = (page: Page) => page.getByTestId('button-Review')
const transferButton = (page: Page) => page.getByTestId('button-Transfer')
const paid = (page: Page) => page.getByTestId('quote-input')
const bought = (page: Page) => page.getByTestId('base-input')

const openLinkedTab = (page: Page) => page.getByRole('button', { name: 'Linked', exact: true }).click()

async function openBuy(page: Page, account: TestAccount) {
  await signIn(page, account)
  await openLinkedTab(page)
  await page.getByText('Buy crypto').first().click()
  await expect(paid(page)).toHaveValue('300')
  await expect(bought(page)).toHaveValue(/^0\.1/)
}

/** The balance of a coin in the first linked wallet. */
async function held(page: Page, account: TestAccount, symbol: string) {
  const [wallet] = await callBackend<{ address: string }[]>(page, account, 'wallet/all/external-crypto')
  const { balances } = await callBackend<{ balances: { symbol: string; balance: string }[] }>(
    page,
    account,
    `web3/balances/${wallet!.address}`,
  )
  return Number(balances.find(row => row.symbol === symbol)?.balance ?? 0)
}

/** The amounts of the orders that wait for a transfer. */
async function waitingOrders(page: Page, account: TestAccount) {
  const orders = await transactionsOf(page, account, 'BANK_ON_RAMP')
  return orders.filter(order => order.transactionStepsStatus === 'WAITING').map(order => order.amountPaid)
}

async function accountWithOrder(sandbox: SandboxControl) {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await sandbox.addTransaction(account.email, 'BANK_ON_RAMP', {
    startsIn: null,
    details: { amountPaid: '70' },
  })
  return account
}

test('crypto is bought by bank transfer, after a look at other prices, and arrives in the wallet', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await openBuy(page, account)
  await page.getByText('Learn more').click()
  await expect(page.getByText('Best value')).toBeVisible()
  await page.getByText('Click to see breakdown').last().click()
  await expect(page.getByText('Click to hide')).toBeVisible()
  await page.getByTestId('closeModal').click()

  await page.getByTestId('base-input-container').click()
  await page.getByTestId('asset-SOL').click()
  await expect(page.getByText("Your wallet doesn't support this asset")).toBeVisible()
  await page.getByTestId('search-input').fill('pol')
  await page.getByTestId('asset-POL').click()
  await paid(page).fill('5')
  await reviewButton(page).click()
  await expect(page.getByText('Minimum amount is 10')).toBeVisible()
  await paid(page).fill('50')
  await expect(bought(page)).toHaveValue(/^12\d/)
  await reviewButton(page).click()

  const before = await held(page, account, 'POL')
  // A link to the open review must not close it.
  await openByLink(page, '/goToRoute?routeName=BuyCryptoOrderSummary')
  await expect(page.getByText('50 EUR')).toBeVisible()
  await transferButton(page).click()
  await readMessage(page, 'Order created')
  await expect(page.getByText('Maria Silva')).toBeVisible()
  await page.getByTestId('transfer-from-bank-primary-button').click()
  await expect(page.getByText(/of 4 Done/)).toBeVisible()
  await sandbox.passTime(25_000)
  await expect(page.getByText('4 of 4 Done')).toBeVisible()
  expect(await held(page, account, 'POL')).toBeGreaterThan(before + 120)
})

test('a second order replaces the first only when the customer agrees', async ({ page, sandbox }) => {
  const account = await accountWithOrder(sandbox)
  await openBuy(page, account)
  await reviewButton(page).click()
  await transferButton(page).click()
  await expect(page.getByText('Replace previous order?')).toBeVisible()
  await answerPrompt(page, 'Cancel')
  await expect(page.getByText('Buy crypto')).toBeVisible()
  expect(await waitingOrders(page, account)).toEqual(['70'])

  await page.getByText('Buy crypto').first().click()
  await expect(bought(page)).toHaveValue(/^0\.1/)
  await reviewButton(page).click()
  await transferButton(page).click()
  await answerPrompt(page, 'Confirm')
  await expect(page.getByText('Order created')).toBeVisible()
  expect(await waitingOrders(page, account)).toEqual(['300'])

  // Back on the review, its own order is already waiting, so the button asks before it replaces that one.
  await expect(page.getByText('Before you send')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await transferButton(page).click()
  await expect(page.getByText('Replace previous order?')).toBeVisible()
})

test('a prompt still waits for the customer after a minute in the background', async ({ page, sandbox }) => {
  await page.clock.install()
  const account = await accountWithOrder(sandbox)
  await openBuy(page, account)
  await reviewButton(page).click()
  await transferButton(page).click()
  await expect(page.getByText('Replace previous order?')).toBeVisible()
  await stayInBackground(page, 60_000)
  expect(await waitingOrders(page, account)).toEqual(['70'])
  await enterPin(page, account.pin)
  await expect(page.getByText('Replace previous order?')).toBeVisible()
  await answerPrompt(page, 'Confirm')
  await expect(page.getByText('Order created')).toBeVisible()
  expect(await waitingOrders(page, account)).toEqual(['300'])
})

test('a purchase for a wallet that was unlinked on another device leads to the page for linking one', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await openBuy(page, account)
  await reviewButton(page).click()
  await unlinkElsewhere(page, account)
  await transferButton(page).click()
  await expect(page.getByText('This wallet was not found')).toBeVisible()
  await expect(page.getByTestId('button-Connect wallet').last()).toBeVisible()
})

test('a purchase that begins before the linked wallets have loaded waits for them', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await sandbox.addFault({ path: 'wallet/all/external-crypto', kind: 'hang' })
  await signIn(page, account)
  await openByLink(page, '/goToRoute?routeName=BuyCrypto')
  await expect(bought(page)).toHaveValue(/^0\.1/)
  await page.getByTestId('base-input-container').click()
  await page.getByTestId('asset-POL').click()
  await expect(bought(page)).toHaveValue(/^\d{3}/)
  await reviewButton(page).click()
  await expect(page.getByText('Buy POL')).toBeVisible()
  await expect(transferButton(page)).toBeEnabled()
})

test('without a network the review shows an error, and the customer can leave it', async ({
  page,
  sandbox,
}) => {
  await openBuy(page, await sandbox.createAccount('complete', undefined, { history: 1 }))
  await reviewButton(page).click()
  await expect(page.getByText(/^\d+s$/)).toBeVisible()
  await page.context().setOffline(true)
  await expect(page.getByText('Something went wrong')).toBeVisible({ timeout: 20_000 })
  await page.getByTestId('sheet-backdrop').click({ position: { x: 100, y: 100 } })
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('You pay')).toBeVisible()
})

test('a recurring buy for a wallet that was unlinked on another device is refused, and picks no other wallet', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await signIn(page, account)
  await openByLink(page, '/goToRoute?routeName=AutoBuySelectWallet')
  await page.getByTestId('button-0x5aA...Aed').click()
  await page.getByTestId('button-ETH').click()
  await unlinkElsewhere(page, account, '0x5aA')
  await page.getByTestId('button-Save configuration').click()
  await readMessage(page, 'This wallet was not found')
  await expect(page.getByText('0x5aA...Aed').last()).toBeVisible()
  for (const _ of ['token', 'wallet']) await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByTestId('button-0xfB6...359')).toBeVisible()
})

test('a recurring buy is set up, changed, and buys its coin with a bank transfer', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await signIn(page, account)
  await openLinkedTab(page)
  await page.getByText('Recurring').first().click()
  await page.getByTestId('button-Set up recurring buy').click()
  await page.getByRole('button', { name: /^Zorvi Wallet €/ }).click()
  await page.getByTestId('button-Zorvi Wallet').click()
  await page.getByTestId('asset-USD').click()
  await page.getByTestId('button-USD').click()
  await expect(page.getByText('Minimum amount is 10€')).toBeVisible()
  // The customer opens another screen while the configuration is saved, and sees the message after going back.
  const saved = page.waitForResponse('**/autobuyconfig/update')
  await sandbox.addFault({ path: 'autobuyconfig/update', kind: 'late', delay: 1500 })
  await page.getByTestId('button-Save configuration').click()
  await page.getByTestId('View all').last().click()
  await saved
  await page.getByRole('button', { name: 'Back' }).last().click()
  await readMessage(page, 'Recurring buy setup')

  // The customer edits the token and then the wallet. The token that was picked for the old wallet must be discarded.
  await page.getByTestId('Edit').last().click()
  await page.getByTestId('button-EUR').click()
  await expect(page.getByText('Review recurring buy')).toBeVisible()
  const editWallet = () => page.getByTestId('Edit').and(page.locator(':visible')).first().click()
  await editWallet()
  await expect(page.getByTestId('button-0x5aA...Aed')).toBeVisible()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('Zorvi Wallet').last()).toBeVisible()
  await editWallet()
  await page.getByRole('button', { name: /^0x5aA...Aed €/ }).click()
  await page.getByTestId('button-0x5aA...Aed').click()
  await expect(page.getByTestId('button-ETH')).toBeVisible()
  await page.getByTestId('asset-POL').click()
  await page.getByTestId('button-POL').click()
  await page.getByTestId('button-Save configuration').click()
  await expect(page.getByText('Recurring buy setup')).toBeVisible()

  const before = await held(page, account, 'POL')
  const data = { email: account.email, amount: '50' }
  await page.request.post('/sandbox/bank-transfers', { data })
  await sandbox.passTime(25_000)
  expect(await held(page, account, 'POL')).toBeGreaterThan(before + 120)
})
