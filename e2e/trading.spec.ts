import { callBackend } from './backend'
import { expect, test } from './fixtures'
import { openByLink, signIn } from './steps'

test('finds a coin in the market, and looks at its past', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByTestId('action-Trade').click()
  await page.getByTestId('magic-wallet-trading-positions-primary-button').click()
  await expect(page.getByTestId('ETH-cell-item')).toContainText(/\$\d/)

  await page.getByPlaceholder('Search crypto to trade').fill('link')
  await expect(page.getByTestId('ETH-cell-item')).toBeHidden()
  await page.getByTestId('LINK-cell-item').click()
  await expect(page.getByText('LINK • Chainlink')).toBeVisible()
  await expect(page.getByTestId('asset-price')).toHaveText(/^\$1\d\.\d/)
  await expect(page.getByTestId('price-period')).toHaveText('Last 24h')

  // The old line and its period stay until the new prices have loaded.
  await sandbox.addFault({ path: 'trade/historical-prices', kind: 'late', delay: 1500 })
  await page.getByRole('tab', { name: '1W' }).click()
  await expect(page.getByRole('tab', { name: '1W' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByTestId('price-period')).toHaveText('Last 24h')
  await expect(page.getByTestId('price-period')).toHaveText('Past week')

  await page.goBack()
  await expect(page.getByPlaceholder('Search crypto to trade')).toHaveValue('link')
})

test('a search is cleared with one held key, also on a slow phone', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_TRADING')
  await expect(page.getByTestId('ETH-cell-item')).toBeVisible()
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.getByPlaceholder('Search crypto to trade').click()
  for (let search = 0; search < 10; search += 1) {
    await page.keyboard.type('link', { delay: 30 })
    await expect(page.getByTestId('ETH-cell-item')).toBeHidden()
    for (const _ of 'link') await page.keyboard.press('Backspace', { delay: 5 })
    await expect(page.getByTestId('ETH-cell-item')).toBeVisible()
  }
})

test('sees all of many positions and trades', async ({ page, sandbox }) => {
  const account = await sandbox.createAccount('complete')
  for (let trade = 0; trade < 10; trade += 1) await sandbox.addTransaction(account.email, 'MAGIC_TRADE')
  const path = 'asset/available/crypto/magic-trade'
  const { assets } = await callBackend<{ assets: { id: string }[] }>(page, account, path)
  const position = { balance: '2', balanceValue: 4.2e-7, pnlRate: '+1.5' }
  const positions = Object.fromEntries(assets.slice(0, 6).map(({ id }) => [id, position]))
  await page.route('**/trade/v2/positions', route => route.fulfill({ json: { data: { positions } } }))

  await signIn(page, account)
  await page.getByTestId('action-Trade').click()
  await expect(page.getByTestId(/-position$/)).toHaveCount(5)
  await page.getByRole('link', { name: 'See all' }).click()
  await expect(page.getByText('Trading Positions')).toBeVisible()
  await expect(page.getByTestId('ARB-position')).toContainText('0.00000042')
  await page.getByTestId('ARB-position').click()
  await expect(page.getByText('ARB • Arbitrum')).toBeVisible()

  await page.goBack()
  await expect(page.getByText('Trading Positions')).toBeVisible()
  await page.goBack()
  await page.getByTestId('See all').last().click()
  await expect(page.getByText('Trading Transactions')).toBeVisible()
})

test('a link to a coin leads back when none was chosen', async ({ page, sandbox }) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openByLink(page, '/goToRoute?routeName=MAGIC_WALLET_TRADING_ASSET_DETAILS')
  await expect(page.getByTestId('action-Trade')).toBeVisible()
})
