import type { Page } from '@playwright/test'
import { expect, test, type TestAccount } from './fixtures'
import { signIn } from './steps'

/** Of the wallet whose address was typed: nobody can ask it for a payment. */
const TYPED = '0xfB6...359'
const NEW = '0x1234567890abcdef1234567890abcdef12345678'

async function chooseWay(page: Page, way: string, currency = 'EUR') {
  await page.getByText('Add money').first().click()
  await page.getByTestId(new RegExp(`^${currency}-`)).click()
  await page.getByTestId(way).click()
  await page.getByTestId('top-up-primary-button').click()
}

/** A token of the wallet that is paid from by hand. */
const ownToken = (page: Page, symbol: string) =>
  page.getByRole('group', { name: TYPED }).first().getByTestId(`asset-${symbol}`)

async function ownAddress(page: Page, { token }: TestAccount) {
  const answer = await page.request.get('/api/magic-wallet/', {
    headers: { Authorization: `Bearer ${token}` },
  })
  const { address } = (await answer.json()).data
  return `${address.slice(0, 6)}...${address.slice(-4)}`
}

test('what the wallet takes as it is goes to its own address, from a wallet or an exchange', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete', undefined, { history: 1 })
  await signIn(page, account)
  const address = await ownAddress(page, account)

  await chooseWay(page, 'CRYPTO_TRANSFER')
  await ownToken(page, 'EURA').click()
  await expect(page.getByText('Any amount')).toBeVisible()
  await expect(page.getByTestId('To your Zorvi Wallet-copy')).toContainText(address)
  await page.getByTestId('To your Zorvi Wallet-copy').click()
  await expect(page.getByText('To your Zorvi Wallet copied')).toBeVisible()
  await page.getByTestId('cex-transfer-confirm-button').click()
  await expect(page.getByTestId('balance')).toBeVisible()

  await chooseWay(page, 'CEX_TRANSFER', 'USD')
  await page.getByTestId('asset-USDT').click()
  await expect(page.getByText('From your external wallet')).toBeHidden()
  await expect(page.getByTestId('To your Zorvi Wallet-copy')).toContainText(address)
  await page.getByTestId('show-qr-code').click()
  await expect(page.getByText('Zorvi QR Code')).toBeVisible()
})

test('whoever links their first wallet on the way tops up the account that they had chosen', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('verified'))
  await expect(page.getByText('Creating your Zorvi Wallet')).toBeHidden()
  await chooseWay(page, 'CRYPTO_TRANSFER', 'USD')
  await page.getByTestId('button-Link wallet').click()
  await page.getByTestId('text-input-walletAddress').fill(NEW)
  await page.getByTestId('button-Link address').click()
  await expect(page.getByText('Your wallet has been successfully connected')).toBeVisible()
  await page.getByTestId('bottomsheet-close-button').click()

  await page.getByTestId('asset-ETH').click()
  await expect(page.getByText('1 ETH = $ -.0')).toBeVisible()
  await page.getByTestId('quote-input').last().fill('25')
  await expect(page.getByTestId('amount-primary-button')).toBeEnabled()
})
