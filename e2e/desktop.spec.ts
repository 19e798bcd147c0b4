import { expect, test } from './fixtures'

// A low window, as with the developer tools docked below the page.
test.use({ viewport: { width: 1280, height: 420 }, hasTouch: false })

test('on a desktop the PIN is typed without a click, also after reloads, which Back does not repeat', async ({
  page,
  sandbox,
}) => {
  const { email, pin } = await sandbox.createAccount('new')
  const app = page.frameLocator('iframe')
  const typePin = async () => {
    await expect(app.getByText('Enter your PIN code to login')).toBeVisible()
    await page.keyboard.type(pin)
    await expect(app.getByRole('button', { name: 'Transfers' })).toBeVisible()
  }

  await page.goto('/feedback/')
  await page.goto('/')
  await app.getByTestId('button-Login').click()
  await app.getByPlaceholder('Email').fill(email)
  await page.keyboard.press('Enter')
  await typePin()
  for (const _ of ['first', 'second']) {
    await page.reload()
    await typePin()
  }
  await page.goBack()
  await expect(page).toHaveURL(/\/feedback\/$/)
})
