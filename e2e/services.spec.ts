import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'

const SERVICES = 'http://services.test'

/**
 * The journeys use a build with stand-ins. This puts settings of real services into its script while the browser
 * loads it.
 */
async function injectSettings(page: Page, settings: Record<string, string>) {
  await page.route(/\/index-\w+\.js$/, async route => {
    const response = await route.fetch()
    const body = Object.entries(settings).reduce(
      (script, [name, value]) => script.replace(`\\"${name}\\":\\"\\"`, `\\"${name}\\":\\"${value}\\"`),
      await response.text(),
    )
    await route.fulfill({ response, body })
  })
}

test('the real clients of external services load in a browser and reach their servers', async ({ page }) => {
  await injectSettings(page, {
    ERROR_REPORTING_DSN: `${SERVICES.replace('//', '//key@')}/42`,
    PH_API_KEY: 'project',
    ANALYTICS_ADDRESS: `${SERVICES}/analytics`,
    G_R_SITE_KEY: 'site',
  })
  await page.route(`${SERVICES}/**`, route => route.fulfill({ json: {} }))
  await page.route('https://www.google.com/recaptcha/api.js?render=site', route =>
    route.fulfill({
      contentType: 'text/javascript',
      body: `grecaptcha = { ready: run => run(), execute: async () => 'test-recaptcha-token' }`,
    }),
  )
  /** Waits for one request with this text, because each service sends other requests too. */
  const sent = (path: string, text: string) =>
    page.waitForRequest(
      request => request.url().startsWith(SERVICES + path) && !!request.postData()?.includes(text),
    )
  const visit = sent('/analytics/flags/', '"token":"project"')
  const report = sent('/api/42/envelope/', 'nobody caught it')
  const registration = page.waitForRequest('**/auth/register')

  await page.goto('/')
  await visit

  await page.getByTestId('button-Create account').click()
  await page.getByPlaceholder('Email').fill('ana@example.com')
  await page.getByTestId('button-Continue with email').click()
  expect((await registration).headers()).toMatchObject({ 'x-recaptcha-token': 'test-recaptcha-token' })

  await page.evaluate(() => setTimeout(() => Promise.reject(new Error('nobody caught it'))))
  await report
})
