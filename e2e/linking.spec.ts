import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { enterPin, openByLink, readMessage, signIn, stayInBackground } from './steps'

const openWallets = (page: Page) => openByLink(page, '/goToRoute?routeName=WALLETS_LIST')

/** The first address of the test wallet. */
const PAIRED = '0x7E5...001'
const TYPED = '0x1234567890abcdef1234567890abcdef12345678'

async function linkAddress(page: Page, address: string) {
  await page.getByTestId('button-Add wallet').click()
  const field = page.getByTestId('text-input-walletAddress')
  await field.fill(address.slice(0, -1))
  // The end of the address is visible. A click behind it puts the cursor there, although the "Clear" button is close.
  const { width, height } = (await field.boundingBox())!
  await field.click({ position: { x: width - 8, y: height / 2 } })
  await page.keyboard.type(address.slice(-1))
  // A double click must link the address only once.
  await page.getByTestId('button-Link address').dblclick()
}

/** Presses the button at once, without waiting until the sheet stops moving, because a message closes by itself. */
const closeMessage = (page: Page) => page.getByTestId('bottomsheet-close-button').dispatchEvent('click')

test('a wallet app is linked at the second try after it has declined, and chosen for the home', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openWallets(page)
  await page.getByTestId('button-Add wallet').click()
  const app = page.getByRole('button', { name: 'MetaMask' })
  await app.click()
  await page.getByRole('button', { name: 'Decline' }).click()
  await expect(page.getByText('There was a problem connecting your wallet')).toBeVisible()
  await closeMessage(page)

  await app.click()
  await page.getByRole('button', { name: 'Approve', exact: true }).click()
  await expect(page.getByText('Your wallet has been successfully connected')).toBeVisible()
  await closeMessage(page)
  await expect(page.getByText(PAIRED)).toBeVisible()

  await openByLink(page, '/goToRoute?routeName=LINKED_WALLET')
  await page.getByTestId('header-walletlist-button').click()
  await page.getByRole('button', { name: PAIRED }).click()
  await expect(page.getByTestId('header-walletlist-button')).toContainText(PAIRED)
})

test('an address is linked once, and unlinked after a confirmation', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openWallets(page)
  for (const message of [
    'Your wallet has been successfully connected',
    'Wallet already connected, nothing more to do',
  ]) {
    await linkAddress(page, TYPED)
    await expect(page.getByText(message)).toBeVisible()
    await closeMessage(page)
    await expect(page.getByText('0x123...678')).toHaveCount(1)
  }

  const unlink = page.getByTestId('unlink-0x123...678')
  await unlink.click()
  await page.getByRole('button', { name: 'Cancel' }).click()
  // The second click of a double click must not close the dialog.
  await unlink.dblclick()
  await expect(page.getByText(`Unlink ${TYPED}?`)).toBeVisible()
  await page.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByText('Wallet unlinked')).toBeVisible()
  await expect(page.getByText('0x123...678')).toHaveCount(0)
})

test('wallets that approve while the customer is on another screen are linked after going back', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete'))
  // Opened by this link, the page stays open after a wallet was linked, because no next step follows.
  await openByLink(page, '/goToRoute?routeName=SELECT_WALLET')
  for (const [app, answer] of [
    ['MetaMask', 'Approve'],
    ['Phantom', 'Confirm'],
  ] as const) {
    await page.getByRole('button', { name: app }).click()
    await expect(page.getByRole('button', { name: answer, exact: true })).toBeVisible()
    await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW')
    await expect(page.getByTestId('amount-input')).toBeVisible()
    await page.getByRole('button', { name: answer, exact: true }).click()
    await page.getByTestId('amount-input').fill('12.5')
    await page.getByRole('button', { name: 'Back' }).last().click()
    await readMessage(page, 'Your wallet has been successfully connected')
  }
})

test('a wallet that approves while the app is in the background is linked, with a message after the PIN', async ({
  page,
  sandbox,
}) => {
  await page.clock.install()
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)
  await openWallets(page)
  await page.getByTestId('button-Add wallet').click()
  await page.getByRole('button', { name: 'MetaMask' }).click()
  await page.getByRole('button', { name: 'Approve in 10 seconds' }).click()

  await stayInBackground(page, 60_000)
  await enterPin(page, account.pin)
  await expect(page.getByText('Your wallet has been successfully connected')).toBeVisible()
  await closeMessage(page)
  await expect(page.getByText(PAIRED)).toBeVisible()
})
