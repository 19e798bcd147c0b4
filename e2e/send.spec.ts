import type { Page } from '@playwright/test'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { callBackend } from './backend'
import { expect, test, type SandboxControl, type TestAccount } from './fixtures'
import { enterPin, expectHome, openByLink, signIn } from './steps'

const ADDRESS = '0x52908400098527886E0F7030069857D2E4169EE7'
const SUBMISSION = 'magic-wallet/user-operations-signed'

const sendButton = (page: Page) => page.getByTestId('magic-wallet-withdraw-review-primary-button')

/** An account whose "Send" tile asks for an address, because sending to people is switched off. */
async function accountWithoutPeople(sandbox: SandboxControl) {
  const account = await sandbox.createAccount('complete')
  const flags = Object.values(FEATURE_FLAGS).filter(flag => flag !== 'app_enable_p2p_send_flow')
  await sandbox.changeAccount(account.email, { flags })
  return account
}

const openSend = (page: Page) => page.getByText('To any wallet or bank account').click()

async function enterTransfer(page: Page, amount: string, address = ADDRESS) {
  await expect(page.getByText('Balance: €2')).toBeVisible()
  await page.getByTestId('amount-input').fill(amount)
  await page.getByTestId('magic-wallet-withdraw-primary-button').click()
  await page.getByTestId('text-input-walletAddress').fill(address)
  await page.getByTestId('magic-wallet-withdraw-select-wallet-primary-button').click()
  await expect(sendButton(page)).toHaveText(`Send ${amount} EUR`)
}

async function reviewToAddress(page: Page, account: TestAccount, amount: string, address?: string) {
  await signIn(page, account)
  await openSend(page)
  await enterTransfer(page, amount, address)
}

/**
 * The backend sends the money, but its response is lost. That happens every time, because a browser repeats a request
 * by itself when the connection breaks.
 */
const loseResponses = (page: Page) =>
  page.route(`**/${SUBMISSION}`, async route => {
    await route.fetch()
    await route.abort('failed')
  })

async function expectNoResponse(page: Page) {
  await expect(page.getByText('We got no answer')).toBeVisible()
  await page.getByTestId('bottomsheet-close-button').click()
  await expect(page.getByTestId('message-sheet')).toBeHidden()
}

/** Allows access to the contacts, and chooses one of them. */
async function reviewToFriend(page: Page, sandbox: SandboxControl, amount: string) {
  const [account, friend] = [await sandbox.createAccount('complete'), await sandbox.createAccount('complete')]
  await page.addInitScript(() => localStorage.setItem('plain-storage:test-contacts', 'authorized'))
  await signIn(page, account)
  await openSend(page)
  const asInContacts = friend.phoneNumber!.replace(/\d{3}(?=\d)/g, '$& ')
  await page.getByText(asInContacts).click()
  await page.getByTestId('sourceAsset-max-button').click()
  await page.getByTestId('base-input').fill(amount)
  await page.getByTestId('button-Review').click()
  await expect(sendButton(page)).toHaveText(`Send ${amount} EUR`)
  return friend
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

  test('and the customer sees the result before the page can be left', async ({ page, sandbox }) => {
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

  test('after the PIN if the amount is large', async ({ page, sandbox }) => {
    const account = await accountWithoutPeople(sandbox)
    await reviewToAddress(page, account, '1500')
    await sendButton(page).click()
    await enterPin(page, account.pin)
    await expectDetails(page, '-€1 500.00')
  })

  test('but not when the backend refuses, and the entered text is kept', async ({ page, sandbox }) => {
    await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5', 'my-friend')
    await sendButton(page).click()
    await expect(page.getByText('This is not a wallet address')).toBeVisible()
    await page.getByTestId('bottomsheet-close-button').click()
    await page.getByRole('button', { name: 'Back' }).last().click()
    await expect(page.getByTestId('text-input-walletAddress')).toHaveValue('my-friend')
  })

  for (const [then, goOn] of [
    [
      'going back shows that the money was sent',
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
    test(`once, although the response was lost: ${then}`, async ({ page, sandbox }) => {
      await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5')
      await loseResponses(page)
      await sendButton(page).click()
      await expectNoResponse(page)

      await goOn(page)
      await expect(page.getByText('2 468.00').first()).toBeVisible()
    })
  }
})

test('a payment begun inside the settings never leads back to its review', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  const reviewInSettings = async () => {
    await page.getByTestId('header-avatar').last().click()
    await expect(page.getByTestId('Security-button')).toBeVisible()
    await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW')
    await enterTransfer(page, '12.5')
  }
  await reviewInSettings()
  await sendButton(page).click()
  await expectDetails(page, '-€12.50')

  await reviewInSettings()
  await loseResponses(page)
  await sendButton(page).click()
  await expectNoResponse(page)
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(page.getByText('2 455.50').first()).toBeVisible()
  await expect(sendButton(page)).toBeHidden()
})

test('money goes to a contact, who sees it arrive', async ({ browser, page, sandbox }) => {
  const friend = await reviewToFriend(page, sandbox, '20')
  await sendButton(page).click()
  await expectDetails(page, '-€20.00')

  const other = await browser.newPage({ baseURL: sandbox.address })
  await signIn(other, friend)
  await expect(other.getByText('2 500.50').first()).toBeVisible()
  await other.close()
})

test('money goes to a saved wallet', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  // The example history has no transfer to this address.
  const address = '0xfB6916095ca1df60bB79Ce92cE3Ea74c37c5d359'
  const ledger = { address, relation: 'CONTACT', walletProviderName: 'UNKNOWN', label: 'My ledger' }
  await callBackend(page, account, 'external-crypto-wallet/link', ledger)
  await signIn(page, account)
  await openSend(page)
  // Customers who do not share their contacts can still send to saved wallets.
  await page.getByRole('button', { name: 'Don’t allow' }).click()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await expect(page.getByText('My ledger')).toBeVisible()
  await expect(page.getByText('Send again')).toBeHidden()
  await page.getByText('My ledger').click()
  await page.getByTestId('base-input').fill('0.01')
  await page.getByTestId('button-Review').click()
  await expect(page.getByText('My ledger').last()).toBeVisible()
  await sendButton(page).click()
  await expectDetails(page, '-€0.01')
  await openSend(page)
  await expect(page.getByText('Send again')).toBeVisible()
})

test('a customer without money sees that message, and not that a token is missing', async ({
  page,
  sandbox,
}) => {
  await page.addInitScript(() => localStorage.setItem('plain-storage:test-contacts', 'authorized'))
  await signIn(page, await sandbox.createAccount('complete', undefined, { but: ['no-money'] }))
  await openSend(page)
  await page.getByText('Linked Wallet').first().click()
  await page.getByTestId('base-input').fill('20')
  await page.getByTestId('button-Review').click()
  await expect(sendButton(page)).toHaveText('Send 20 EUR')
  await sendButton(page).click()
  await expect(page.getByText('There is not enough money in your wallet')).toBeVisible()
})

test('a link never changes the amount of an open review, and never opens an old transfer again', async ({
  page,
  sandbox,
}) => {
  await reviewToFriend(page, sandbox, '20')
  await loseResponses(page)
  await sendButton(page).click()
  await expectNoResponse(page)
  await page.unroute(`**/${SUBMISSION}`)

  const beginAnother = () => openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW')
  await beginAnother()
  await expect(page.getByTestId('amount-input')).toBeVisible()
  await page.goBack()
  await expect(page.getByTestId('amount-input')).toBeHidden()
  await expect(sendButton(page)).toHaveText('Send 20 EUR')

  await beginAnother()
  await enterTransfer(page, '5')
  await sendButton(page).click()
  await expectDetails(page, '-€5.00')
  await expect(page.getByText('2 455.50').first()).toBeVisible()

  for (const route of ['', 'SETTINGS_MODAL&screen=']) {
    await openByLink(page, `/goToRoute?routeName=${route}MAGIC_WALLET_WITHDRAW_REVIEW`)
    await expectHome(page)
    await expect(sendButton(page)).toBeHidden()
  }
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW_SELECT_WALLET')
  await expect(page.getByTestId('amount-input')).toHaveValue('')
})

test('the offer to send a payment again does not show on another page', async ({ page, sandbox }) => {
  await reviewToAddress(page, await accountWithoutPeople(sandbox), '12.5')
  await loseResponses(page)
  await sendButton(page).click()
  await expect(page.getByText('Please try again from here: nothing is done twice')).toBeVisible()
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_WITHDRAW_CHOOSE_RECIPIENT')
  await expect(page.getByText('We got no answer. Check your transfers before you pay again')).toBeVisible()
})

test('a send that begins before the balances have loaded waits for its token', async ({ page, sandbox }) => {
  const account = await accountWithoutPeople(sandbox)
  await sandbox.addFault({ path: 'magic-wallet/balances', kind: 'fail', times: 3 })
  await signIn(page, account)
  await openSend(page)
  await page.getByTestId('amount-input').fill('5000')
  await expect(page.getByText('Max. 2 480.50')).toBeVisible()
  await enterTransfer(page, '12.5')
  await sendButton(page).click()
  await expectDetails(page, '-€12.50')
})
