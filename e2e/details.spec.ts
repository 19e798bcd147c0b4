import type { Page } from '@playwright/test'
import type { TransactionTypeWithPage } from '@/features/customer/transactions/transactionModel'
import { expect, test } from './fixtures'
import { openByLink, signIn } from './steps'

/**
 * For each type, a text that only its details show. The transactions are added in this order, so the last one is the
 * newest.
 */
const TYPES: Record<TransactionTypeWithPage, string> = {
  BANK_ON_RAMP: 'Buy',
  BANK_OFF_RAMP: 'Send bank transfer',
  MAGIC_BANK_ON_RAMP: 'Manual bank transfer',
  MAGIC_BRIDGING: 'Bridge to Arbitrum',
  MAGIC_WALLET_DEPOSIT: 'Crypto deposit',
  MAGIC_WALLET_WITHDRAW: 'Deposit in external wallet',
  MAGIC_WALLET_P2P: 'Total received',
  MAGIC_WALLET_CARD_PAYMENT: 'Charged by seller',
  MAGIC_YIELD_DEPOSIT: 'Deposited',
  MAGIC_YIELD_WITHDRAWAL: 'Withdrawn',
  MAGIC_WALLET_CASHBACK: 'Withdrawal details',
  MAGIC_EXCHANGE: 'Exchange details',
  MAGIC_TRADE: 'Get',
}

const list = (page: Page) => page.getByTestId('transfers-list')
const close = (page: Page) => page.getByTestId('closeModal')
const openDetails = (page: Page, id: string) => openByLink(page, `/transferList?orderId=${id}`)

async function cancel(page: Page) {
  await page.getByTestId('button-Cancel order').click()
  await page.getByRole('button', { name: 'Yes' }).click()
}

test('a row of each type opens its details, and they lead back', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 390, height: 1600 })
  const account = await sandbox.createAccount('complete', undefined, { history: 0 })
  for (const type of Object.keys(TYPES)) await sandbox.addTransaction(account.email, type, { takes: 0 })
  await signIn(page, account)
  await page.getByRole('button', { name: 'Transfers' }).click()

  for (const [index, text] of Object.values(TYPES).toReversed().entries()) {
    await list(page).getByTestId('0-cell-item').nth(index).click()
    await expect(page.getByText(text, { exact: true })).toBeVisible()
    await close(page).click()
    await expect(list(page)).toBeVisible()
  }
})

test('the details of a transfer update until it is completed', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)
  await openDetails(
    page,
    await sandbox.addTransaction(account.email, 'MAGIC_WALLET_WITHDRAW', { startsIn: 3000, takes: 6000 }),
  )
  await expect(page.getByText('0 of 2 Done')).toBeVisible()
  await expect(page.getByText('1 of 2 Done')).toBeVisible({ timeout: 15_000 })
  await expect(page.getByText('2 of 2 Done')).toBeVisible({ timeout: 15_000 })
  await expect(page.getByText('Completed')).toBeVisible()
})

test('only a waiting order can be cancelled, and then its details close', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)

  const late = await sandbox.addTransaction(account.email, 'BANK_ON_RAMP', { startsIn: null })
  await openDetails(page, late)
  await sandbox.addFault({
    path: 'banking/cancel',
    kind: 'fail',
    status: 409,
    body: { error: { message: 'Too late' } },
  })
  await cancel(page)
  await expect(page.getByText('Too late')).toBeVisible()
  await page.getByTestId('bottomsheet-close-button').click()
  await expect(page.getByText('Too late')).toBeHidden()

  await cancel(page)
  await expect(page.getByText('Order canceled')).toBeVisible()
  await page.getByTestId('bottomsheet-close-button').click()
  await expect(close(page)).toBeHidden()
  await expect(list(page)).toBeVisible()
})

test('a card payment shows its place on a map, unless the place is not found', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)
  const pay = (merchantLocation: string) =>
    sandbox.addTransaction(account.email, 'MAGIC_WALLET_CARD_PAYMENT', { details: { merchantLocation } })
  const marker = page.frameLocator('iframe[title=Map]').locator('.leaflet-marker-icon')

  await openDetails(page, await pay('Oslo, Norway'))
  await expect(marker).toBeVisible()
  // Opening another transaction on the same page must not keep the old map.
  await openDetails(page, await pay('Nowhere'))
  await expect(page.getByText('Nowhere')).toBeVisible()
  await expect(marker).toBeHidden()
})

test('a link to a transaction without a page ends at the list', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)
  await openDetails(page, await sandbox.addTransaction(account.email, 'CARD_ON_RAMP'))
  await expect(list(page)).toBeVisible()
  await list(page).getByTestId('0-cell-item').nth(1).click()
  await expect(close(page)).toBeVisible()
})

test('a link cannot show its own text as a transaction', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openByLink(
    page,
    '/goToRoute?routeName=TRANSACTION_DETAILS&transactionGroupType=MAGIC_WALLET_WITHDRAW&id=1&mainAmount=777',
  )
  await page.getByRole('button', { name: 'Transfers' }).click()
  await expect(list(page)).toBeVisible()
  await expect(page.getByText('777')).toBeHidden()
})
