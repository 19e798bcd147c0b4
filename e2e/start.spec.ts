import { expect, test } from './fixtures'

test('a first start leads to the welcome stories, also without a working network', async ({
  page,
  sandbox,
}) => {
  for (const path of ['/analytics', '/ip-echo', '/api']) {
    await sandbox.addFault({ path, kind: 'fail', status: 500, times: 1 })
  }
  await page.goto('/')
  await expect(page.getByText('Login')).toBeVisible()
})
