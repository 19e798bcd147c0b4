import { expect, test } from './fixtures'
import { signIn } from './steps'

test('exchanges euros into dollars, to its details', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByText('Exchange', { exact: true }).click()
  await page.getByTestId('base-input').fill('100')
  await expect(page.getByTestId('quote-input')).toHaveValue('108')
  await page.getByTestId('review-button').click()
  await expect(page.getByTestId('exchange-total')).toHaveText('108 USDC')
  await page.getByTestId('magic-wallet-exchange-review-primary-button').click()
  await expect(page.getByText('EURA exchanged to USDC')).toBeVisible()
  await expect(page.getByText('Exchange completed')).toBeVisible()
})

test('a price that was refused opens no review, and each press asks again', async ({ page, sandbox }) => {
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
  await expect(page.getByTestId('exchange-total')).toHaveText('216 USDC')
})
