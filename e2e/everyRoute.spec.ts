import type { Page } from '@playwright/test'
import { ROUTES } from '../src/services/navigation/routes'
import { expect, test } from './fixtures'
import { expectHome, openByLink, signIn } from './steps'

const keys = Object.keys(ROUTES)
const SHARES = 3
const shareOf = (share: number) => keys.filter((_, index) => index % SHARES === share)

/** What has broken the app: its own last page, or an error that nothing caught. */
async function openAll(page: Page, routes: string[], check: () => Promise<unknown>) {
  const errors: string[] = []
  let route = ''
  page.on('pageerror', error => errors.push(`${route}: ${error.message}`))
  for (route of routes) {
    await openByLink(page, `/goToRoute?routeName=${route}`)
    // Long enough for its first answers, or for the way back.
    await page.waitForTimeout(700)
    if (await page.getByText('It seems we crashed').isVisible()) errors.push(`${route}: crashed`)
    expect(errors).toEqual([])
  }
  await check()
}

for (let share = 0; share < SHARES; share++) {
  test(`a link to any page leads to it or back, part ${share + 1}`, async ({ page, sandbox }) => {
    test.slow()
    await signIn(page, await sandbox.createAccount('complete'))
    await openAll(page, shareOf(share), async () => {
      await openByLink(page, '/goToRoute?routeName=Main')
      await expectHome(page)
    })
  })

  test(`before the login a link leads nowhere that needs one, part ${share + 1}`, async ({ page }) => {
    await page.goto('/')
    await expect(page.getByTestId('button-Login')).toBeVisible()
    await openAll(page, shareOf(share), async () => {
      await page.goto('/')
      await expect(page.getByTestId('button-Login')).toBeVisible()
    })
  })
}
