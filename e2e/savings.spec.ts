import { expect, test } from './fixtures'
import { signIn } from './steps'

test('a customer reads from a chart what savings were worth, and where the profit comes from', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await page.getByText('Savings', { exact: true }).click()
  await page.getByTestId('pool-item-ETH Vault').click()

  const value = page.getByTestId('chart-value')
  const date = page.getByTestId('chart-date')
  await expect(value).toHaveText(/^\$\d{3}\.\d\d$/)
  await page.getByRole('tab', { name: '1Y' }).click()
  const chart = page.getByTestId('line-chart')
  await chart.hover({ position: { x: 300, y: 100 } })
  await page.mouse.down()
  await chart.hover({ position: { x: 60, y: 100 } })
  await expect(date).toHaveText(/^[A-Z][a-z]{2} \d\d, \d{4}$/)
  const earlier = await date.textContent()
  await chart.hover({ position: { x: 200, y: 100 } })
  await expect(date).not.toHaveText(earlier!)
  await page.mouse.up()
  await expect(date).toHaveText('Today')

  await page.getByText('All time earned').click()
  await expect(page.getByTestId('Vault rewards-value')).toHaveText(/^\+ 0\.\d+ ETH$/)
})
