import type { Page } from '@playwright/test'
import { expect, test, type TestAccount } from './fixtures'
import { enterCode, enterPin, expectHome, dropNextResponse, openByLink, signIn } from './steps'

/** Returns the link that the host sends to a friend. */
async function copyInvitation(page: Page, host: TestAccount) {
  await signIn(page, host)
  await openByLink(page, '/goToRoute?routeName=InviteFriends')
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.getByText('Copy link').click()
  await expect(page.getByText('Invite link copied')).toBeVisible()
  return page.evaluate(() => navigator.clipboard.readText())
}

test('pays the cashback out into the wallet, once', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByTestId('action-2% Cashback').click()
  await page.getByTestId(/^button-Withdraw €[1-9]/).click()
  await page.getByTestId('button-Looks good').click()
  await expect(page.getByText(/is being withdrawn/)).toBeVisible()
  await expect(page.getByTestId(/^button-Withdrawn \(Min: 5 EUR\)/)).toBeDisabled()
  await expect(page.getByText('Cashback → EUR')).toHaveCount(2)
})

test('claims the pass, which then appears in the list of rewards', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openByLink(page, '/goToRoute?routeName=Rewards')
  await page.getByRole('button', { name: 'Claim now' }).click()
  await expect(page.getByText('Zorvi Pass Claimed')).toBeVisible()
  await expect(page.getByText('Zorvi Pass Claimed')).toBeHidden()
  await expect(page.getByRole('button', { name: 'Claim now' })).toBeHidden()
  await page.getByText('Your rewards').click()
  await expect(page.getByText('One of the first')).toBeVisible()
})

test('a friend on the waiting list gets in with a referral code', async ({ browser, page, sandbox }) => {
  const host = await sandbox.createAccount('complete')
  const friend = await sandbox.createAccount('complete', undefined, { but: ['waitlist'] })
  const link = await copyInvitation(page, host)

  const other = await (await browser.newContext()).newPage()
  await signIn(other, friend)
  await other.goto(link)
  const code = (await other.locator('b').textContent())!
  // A customer can open this page before entering the PIN.
  await other.goto('/goToRoute?routeName=WhiteList')
  await other.getByText('Add referral code').click()
  await other.getByLabel('Referral code').fill('NOTACODE')
  await other.getByRole('button', { name: 'Enter the code' }).click()
  await expect(other.getByText('Invalid code')).toBeVisible()
  await expect(other.getByText('Invalid code')).toBeHidden()
  await other.getByLabel('Referral code').fill(code)
  await other.getByRole('button', { name: 'Enter the code' }).click()
  await expect(other.getByText('Congratulations, you’ve made it!')).toBeVisible()
  await other.getByTestId('button-Connect wallet').click()
  await enterPin(other, friend.pin)
  await expectHome(other)

  await openByLink(page, '/goToRoute?routeName=ReferralsList')
  await expect(page.getByText(friend.email).last()).toBeVisible()
})

test('a friend without an account signs up first, and the code counts although the response was lost', async ({
  browser,
  page,
  sandbox,
}) => {
  const link = await copyInvitation(page, await sandbox.createAccount('complete'))
  const other = await (await browser.newContext()).newPage()
  await other.goto(link)
  const code = (await other.locator('b').textContent())!
  await other.getByRole('link', { name: 'Open the app' }).click()
  await other.getByTestId('button-Create account').click()
  await other.getByPlaceholder('Email').fill('new.friend@example.com')
  await other.getByTestId('button-Continue with email').click()
  await other.getByText('Use code').click()
  await enterCode(other)
  await other.getByPlaceholder('91 234 56 78').fill('912345670')
  await other.getByTestId('button-Confirm').click()
  await expect(other.getByText('on your phone')).toBeVisible()
  await enterCode(other)
  await expect(other.getByText('Set a unique PIN code')).toBeVisible()
  await enterPin(other, '736251')

  await other.getByText('Add referral code').click()
  await other.getByLabel('Referral code').fill(code)
  await dropNextResponse(other, 'challenge/referral/redeem')
  await other.getByRole('button', { name: 'Enter the code' }).click()
  await expect(other.getByText('Congratulations, you’ve made it!')).toBeVisible()
  await other.getByTestId('button-Connect wallet').click()
  await expectHome(other)
  await openByLink(page, '/goToRoute?routeName=ReferralsList')
  await expect(page.getByText('new.friend@example.com').last()).toBeVisible()
})

test('joins the queue for the bridge and finds the place again', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByRole('button', { name: 'Linked' }).click()
  await page.getByTestId('action-Bridge').click()
  await page.getByTestId('button-Get early access').click()
  await expect(page.getByText(/^You’re #1,23\d$/)).toBeVisible()
  await page.getByTestId('button-Back').last().click()
  await expect(page.getByTestId('button-Your place is reserved')).toBeEnabled()
  await page.getByTestId('button-Your place is reserved').click()
  await page.getByTestId('button-Explore the app').click()
  await expectHome(page)
})
