import { expect, test } from './fixtures'

test('a first start leads to the welcome stories, also without an answer about the version', async ({
  page,
  sandbox,
}) => {
  const path = 'feature_flags/48420'
  await sandbox.addFault({ path, kind: 'fail', status: 500 })
  const refused = page.waitForResponse(answer => answer.url().endsWith(path) && answer.status() === 500)
  await page.goto('/')
  await refused
  await expect(page.getByText('Login')).toBeVisible()
})
