import type { Page } from '@playwright/test'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { expect, test, type SandboxControl, type TestAccount } from './fixtures'
import { enterPin, signIn } from './steps'

const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7'
const SUBMISSION = 'magic-wallet/user-operations-signed'

const sendButton = (page: Page) => page.getByTestId('magic-wallet-withdraw-review-primary-button')

/** An account whose Send tile asks for an address, as it does while people cannot be sent money. */
async function accountWithoutPeople(sandbox: SandboxControl) {
  const account = await sandbox.createAccount('complete')
  const flags = Object.values(FEATURE_FLAGS).filter(flag => flag !== 'app_enable_p2p_send_flow')
  await sandbox.changeAccount(account.email, { flags })
  return account
}

const openSend = (page: Page) => page.getByText('To any wallet or bank account').click()

async function reviewToAddress(page: Page, account: TestAccount, amount: string, address = ADDRESS) {
  await signIn(page, account)
  await openSend(page)
  await page.getByTestId('amount-input').fill(amount)
  await expect(page.getByText('Balance: €2 480.50')).toBeVisible()
  await page.getByTestId('magic-wallet-withdraw-primary-button').click()
  await page.getByTestId('text-input-walletAddress').fill(address)
  await page.getByTestId('magic-wallet-withdraw-select-wallet-primary-button').click()
  await expect(sendButton(page)).toHaveText(`Send ${amount} EUR`)
}

async function expectDetails(page: Page, headline: string) {
  await expect(page.getByText('Payment details')).toBeVisible()
  await expect(page.getByText(headline, { exact: true })).toBeVisible()
  await expect(page.getByText('Completed')).toBeVisible({ timeout: 15_000 })
  await page.getByTestId('closeModal').click()
  await expect(page.getByRole('button', { name: 'Transfers' })).toBeVisible()
}

test.describe('money goes to an address', () => {
  test('from the home to its details', async ({ page, sandbox }) => {
    await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5')
    await sendButton(page).click()
    await expect(page.getByText('You’ve sent €12.50')).toBeVisible()
    await expectDetails(page, '-€12.50')
    await expect(page.getByText('2 468.00').first()).toBeVisible()
  })

  test('and nobody leaves before it is known, or without seeing it', async ({ page, sandbox }) => {
    await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5')
    await sandbox.addFault({ path: SUBMISSION, kind: 'late', delay: 2000 })
    const pressBack = () => page.evaluate(() => history.back())
    await sendButton(page).click()
    await expect(page.getByText('Don’t close the app')).toBeVisible()
    await pressBack()
    await expect(page.getByText('You’ve sent €12.50')).toBeVisible()
    await expect(sendButton(page)).toBeVisible()
    await pressBack()
    await expectDetails(page, '-€12.50')
  })

  test('after the PIN where the sum is large', async ({ page, sandbox }) => {
    const account = await accountWithoutPeople(sandbox)
    await reviewToAddress(page, account, '1500')
    await sendButton(page).click()
    await enterPin(page, account.pin)
    await expectDetails(page, '-€1 500.00')
  })

  test('not where the backend refuses, and all that was typed is still there', async ({ page, sandbox }) => {
    await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5', 'my friend')
    await sendButton(page).click()
    await expect(page.getByText('This is not a wallet address')).toBeVisible()
    await page.getByTestId('bottomsheet-close-button').click()
    await page.getByRole('button', { name: 'Back' }).last().click()
    await expect(page.getByTestId('text-input-walletAddress')).toHaveValue('my friend')
  })

  for (const [then, goOn] of [
    [
      'the way back shows that it has gone',
      (page: Page) => page.getByRole('button', { name: 'Back' }).last().click(),
    ],
    [
      'another press repeats the same transfer',
      async (page: Page) => {
        await page.unroute(`**/${SUBMISSION}`)
        await sendButton(page).click()
        await expectDetails(page, '-€12.50')
      },
    ],
  ] as const) {
    test(`once, when the answer was lost: ${then}`, async ({ page, sandbox }) => {
      await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5')
      // A browser would repeat a request whose connection broke.
      await page.route(`**/${SUBMISSION}`, async route => {
        await route.fetch()
        await route.abort('failed')
      })
      await sendButton(page).click()
      await expect(page.getByText('We got no answer')).toBeVisible()
      await page.getByTestId('bottomsheet-close-button').click()
      await expect(page.getByTestId('message-sheet')).toBeHidden()

      await goOn(page)
      await expect(page.getByText('2 468.00').first()).toBeVisible()
    })
  }
})

test('money goes to a contact, who sees it arrive', async ({ browser, page, sandbox }) => {
  const [account, friend] = [await sandbox.createAccount('complete'), await sandbox.createAccount('complete')]
  await page.addInitScript(() => localStorage.setItem('plain-storage:test-contacts', 'authorized'))
  await signIn(page, account)
  await openSend(page)
  await page.getByText(friend.phoneNumber!.slice(-3)).first().click()
  await page.getByTestId('sourceAsset-max-button').click()
  await page.getByTestId('base-input').fill('20')
  await page.getByTestId('button-Review').click()
  await sendButton(page).click()
  await expectDetails(page, '-€20.00')

  const other = await browser.newPage({ baseURL: sandbox.address })
  await signIn(other, friend)
  await expect(other.getByText('2 500.50').first()).toBeVisible()
  await other.close()
})

test('money goes to a saved wallet', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  await page.request.post('/api/external-crypto-wallet/link', {
    headers: { Authorization: `Bearer ${account.token}` },
    data: { address: ADDRESS, relation: 'CONTACT', walletProviderName: 'UNKNOWN', label: 'My ledger' },
  })
  await signIn(page, account)
  await openSend(page)
  // Whoever keeps their contacts to themselves can still send to wallets.
  await page.getByRole('button', { name: 'Don’t allow' }).click()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.getByText('My ledger').click()
  await page.getByTestId('base-input').fill('0.01')
  await page.getByTestId('button-Review').click()
  await expect(page.getByText('My ledger').last()).toBeVisible()
  await sendButton(page).click()
  await expectDetails(page, '-€0.01')
  await openSend(page)
  await expect(page.getByText('Send again')).toBeVisible()
})
