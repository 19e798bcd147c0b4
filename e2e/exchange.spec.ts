import { transactionsOf } from './backend'
import { expect, test } from './fixtures'
import { expectHome, dropNextResponse, openByLink, signIn } from './steps'

test('exchanges euros into dollars, to its details', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByText('Exchange', { exact: true }).click()
  await page.getByTestId('base-input').fill('100')
  await expect(page.getByTestId('quote-input')).toHaveValue('108')
  await page.getByTestId('review-button').click()
  await expect(page.getByText('108 USDC', { exact: true })).toBeVisible()
  await page.getByTestId('magic-wallet-exchange-review-primary-button').click()
  await expect(page.getByText('EURA exchanged to USDC')).toBeVisible()
  await expect(page.getByText('Exchange completed')).toBeVisible()
})

test('the customer can leave while an exchange is built, and then it is not carried out', async ({
  page,
  sandbox,
}) => {
  const account = await sandbox.createAccount('complete')
  await signIn(page, account)
  const before = await transactionsOf(page, account, 'MAGIC_EXCHANGE')
  await page.getByText('Exchange', { exact: true }).click()
  await page.getByTestId('base-input').fill('100')
  await expect(page.getByTestId('quote-input')).toHaveValue('108')
  await page.getByTestId('review-button').click()
  await sandbox.addFault({ path: 'magic-wallet/build-magic-exchange', kind: 'late', delay: 2000 })
  const built = page.waitForResponse('**/magic-wallet/build-magic-exchange')
  const confirm = page.getByTestId('magic-wallet-exchange-review-primary-button')
  await confirm.click()
  await page.getByRole('button', { name: 'Back' }).last().click()
  await expect(confirm).toBeHidden()
  await built

  await page.getByTestId('review-button').click()
  await confirm.click()
  await expect(page.getByText('EURA exchanged to USDC')).toBeVisible()
  expect(await transactionsOf(page, account, 'MAGIC_EXCHANGE')).toHaveLength(before.length + 1)
})

test('without a price the review does not open, and each press requests the price again', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByText('Exchange', { exact: true }).click()
  await page.getByTestId('base-input').fill('100')
  await expect(page.getByTestId('quote-input')).toHaveValue('108')
  const body = { error: { message: 'No price today' } }
  await sandbox.addFault({ path: 'exchange/estimate-exchange', kind: 'fail', status: 500, body })
  await page.getByTestId('base-input').fill('200')
  await expect(page.getByText('No price today')).toBeVisible()
  await expect(page.getByText('No price today')).toBeHidden()
  await page.getByTestId('review-button').click()
  await expect(page.getByText('Please fill all fields')).toBeVisible()
  await expect(page.getByTestId('quote-input')).toHaveValue('216')
  await page.getByTestId('review-button').click()
  await expect(page.getByText('216 USDC', { exact: true })).toBeVisible()
})

test('a customer whose only dollars are USDA can exchange them for USDC, which can pay for trades', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete', undefined, { but: ['only-usda'] }))
  await page.getByText('Exchange', { exact: true }).click()
  await page.getByTestId('base-input-container').click()
  await page.getByTestId('account-USD').click()
  await expect(page.getByTestId('base-input-container')).toContainText('USDA')
  await page.getByTestId('quote-input-container').click()
  await page.getByTestId('account-USD').click()
  await page.getByTestId('base-input').fill('40')
  await expect(page.getByTestId('quote-input')).toHaveValue('40')
  await page.getByTestId('review-button').click()
  await page.getByTestId('magic-wallet-exchange-review-primary-button').click()
  await expect(page.getByText('USDA exchanged to USDC')).toBeVisible()
  await expect(page.getByText('Exchange completed')).toBeVisible()
})

test('a link waits for the wallet before it offers a pair', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  await sandbox.addFault({ path: 'magic-wallet/balances', kind: 'late', delay: 4000 })
  await signIn(page, account)
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_EXCHANGE')
  await expect(page.getByTestId('review-button')).toHaveText('Review')
  await expect(page.getByText('Balance €2 480.50')).toBeVisible()
  await expect(page.getByTestId('quote-input-container')).toContainText('USDC')
})

test('an exchange whose response was lost is sent again, and carried out once', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  const exchange = async () => {
    await page.getByText('Exchange', { exact: true }).click()
    await page.getByTestId('base-input').fill('100')
    await expect(page.getByTestId('quote-input')).toHaveValue('108')
    await page.getByTestId('review-button').click()
    await dropNextResponse(page)
    await page.getByTestId('magic-wallet-exchange-review-primary-button').click()
    await expect(page.getByText('We got no answer.')).toBeVisible()
    await expect(page.getByText('We got no answer.')).toBeHidden()
  }
  await exchange()
  await page.getByTestId('magic-wallet-exchange-review-primary-button').click()
  await expect(page.getByText('EURA exchanged to USDC')).toBeVisible()
  await expect(page.getByText('EUR → USD')).toBeVisible()
  await page.goBack()
  await expectHome(page)

  // Going back instead must lead to the home page, where the customer sees the result, and not to the same exchange.
  await exchange()
  await page.goBack()
  await expectHome(page)
  await page.getByText('Exchange', { exact: true }).click()
  await expect(page.getByText('Balance €2 280.50')).toBeVisible()
})
