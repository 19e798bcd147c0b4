import type { Page } from '@playwright/test'
import { callBackend } from './backend'
import { expect, type TestAccount } from './fixtures'

/** The linked wallet that the app can ask for a payment. */
const APP_WALLET_ADDRESS = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed'
/** The address of the test wallet when it stands in for Phantom. */
const PHANTOM_ADDRESS = 'FeW39QyEMkoLFU3YxEYnMjckJksKkX5KsSmxF5WuegvG'

export const linkPhantom = (page: Page, account: TestAccount) =>
  callBackend(page, account, 'wallet/create/external-crypto', {
    walletName: 'Phantom Wallet',
    address: PHANTOM_ADDRESS,
  })

/** Answers in the wallet app, by pressing a button of its dialog. */
export const answerInWallet = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).click()

/** Approves the connection, with the address of the linked wallet. */
export async function approveInWallet(page: Page) {
  await page.getByRole('textbox', { name: 'Address', exact: true }).fill(APP_WALLET_ADDRESS)
  await answerInWallet(page, 'Approve')
}

export async function connectWallet(page: Page, firstWish = 'a payment') {
  await approveInWallet(page)
  await expect(page.getByText(`Zorvi asks for ${firstWish}`)).toBeVisible()
}
