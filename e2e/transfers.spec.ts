import type { Page } from '@playwright/test'
import { expect, test } from './fixtures'
import { enterPin, openCards, signIn, stayInBackground } from './steps'

const NOTHING = 'Your transfers will appear here'

const list = (page: Page) => page.getByTestId('transfers-list')

const openTransfers = (page: Page) => page.getByRole('button', { name: 'Transfers' }).click()

const scrollTop = (page: Page) => list(page).evaluate(element => element.scrollTop)

const scrollToEnd = (page: Page) =>
  list(page).evaluate(element => {
    element.scrollTop = element.scrollHeight
  })

test('the whole history can be scrolled, each page is loaded once, and going back keeps the scroll position', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete', undefined, { history: 45 }))
  // The home page has loaded its transfers, so the requests that follow are those of the list.
  await expect(page.getByText('Send EUR')).toBeVisible()
  const pages: (string | null)[] = []
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url())
    const isOfAll = pathname.endsWith('transaction/group/list') && !searchParams.has('walletId')
    if (isOfAll) pages.push(searchParams.get('page'))
  })
  await openTransfers(page)
  await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible()

  // The list loads nothing while the details of a transfer cover it. A click on the edge of a row opens them too.
  await expect.poll(() => pages).toEqual(['0', '1'])
  const row = (await list(page).getByTestId('0-cell-item').first().boundingBox())!
  await page.mouse.click(row.x + row.width / 2, row.y + 4)
  await expect(list(page)).toBeHidden()
  await expect(page.getByText('Completed')).toBeVisible()
  await page.goBack()
  await expect(list(page)).toBeVisible()
  expect(pages).toEqual(['0', '1'])

  await expect(async () => {
    await scrollToEnd(page)
    expect(pages).toHaveLength(5)
  }).toPass()
  await scrollToEnd(page)
  const place = await scrollTop(page)
  const { x, y, height } = (await list(page).boundingBox())!
  // The last transfer, above the space for the tab bar.
  await page.mouse.click(x + 100, y + height - 140)
  await expect(list(page)).toBeHidden()
  await page.goBack()
  await expect.poll(async () => Math.abs((await scrollTop(page)) - place)).toBeLessThanOrEqual(1)
  // While the details covered the list, it must not have rendered all of its rows.
  expect(await list(page).getByTestId('0-cell-item').count()).toBeLessThan(30)
  expect(pages).toEqual(['0', '1', '2', '3', '4'])
})

test('after midnight the payments of today become those of yesterday, on the home page and in the list', async ({
  page,
  sandbox,
}) => {
  await page.clock.install()
  const account = await sandbox.createAccount('complete')
  async function returnAtMidnight() {
    await stayInBackground(page, await page.evaluate(() => new Date().setHours(24, 0, 0, 0) - Date.now()))
    await enterPin(page, account.pin)
  }
  await signIn(page, account)
  await expect(page.getByText(/^\d+:\d\d[ap]m$/)).toHaveCount(3)
  await returnAtMidnight()
  await expect(page.getByText(/^[A-Z][a-z]+ \d+(, \d+)?$/)).toHaveCount(3)

  await openTransfers(page)
  const yesterday = page.getByRole('heading', { name: 'Yesterday' })
  await expect(yesterday).toBeVisible()
  await returnAtMidnight()
  await expect(list(page)).toBeVisible()
  await expect(yesterday).toBeHidden()
})

test('transfers are found by their status and by what was bought, and not by the shop', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete'))
  await openTransfers(page)
  const sent = list(page).getByText('Send EUR')
  await expect(sent).toBeVisible()
  await scrollToEnd(page)
  await expect(list(page).getByText('Buy ETH').first()).toBeAttached()

  const search = page.getByPlaceholder('Search your transfers')
  await search.fill('pend')
  await expect(list(page).getByText('Top-up EUR').first()).toBeVisible()
  await expect(sent).toBeHidden()
  await search.fill('eth')
  await expect(list(page).getByText('Buy ETH').first()).toBeVisible()
  await expect(list(page).getByText('Top-up EUR')).toHaveCount(0)
  await search.fill('café')
  await expect(page.getByText(NOTHING)).toBeVisible()
  await search.fill('')
  await expect(sent).toBeVisible()
})

test('a list that failed to load can be loaded again, and says that it is empty only after that', async ({
  page,
  sandbox,
}) => {
  const closeMessage = async () => {
    await expect(page.getByText('Not now')).toBeVisible()
    await page.getByTestId('bottomsheet-close-button').click()
    await expect(page.getByText('Not now')).toBeHidden()
  }
  const requests = /transaction.group.list/
  await page.route(requests, route => route.fulfill({ status: 500, json: { error: { message: 'Not now' } } }))
  await signIn(page, await sandbox.createAccount('verified'))
  await closeMessage()
  await openTransfers(page)
  await closeMessage()

  const pulled = page.waitForResponse(requests)
  const { x, y } = (await list(page).boundingBox())!
  await page.mouse.move(x + 20, y + 100)
  await page.mouse.down()
  await page.mouse.move(x + 20, y + 250, { steps: 5 })
  await page.mouse.up()
  expect((await pulled).ok()).toBe(false)
  await closeMessage()
  await expect(page.getByText(NOTHING)).toBeHidden()

  await page.unroute(requests)
  await page.getByTestId('button-Try again').click()
  await expect(page.getByText(NOTHING)).toBeVisible()
})

test('after a lost response the next visit sends a new request, and a failed page can be loaded again', async ({
  page,
  sandbox,
}) => {
  await signIn(page, await sandbox.createAccount('complete', undefined, { history: 25 }))
  await expect(page.getByText('Send EUR')).toBeVisible()
  const requests = /transaction.group.list.page=\d&size=10$/
  await sandbox.addFault({ path: 'transaction/group/list', kind: 'hang' })
  const isRequested = page.waitForRequest(requests)
  await openTransfers(page)
  await isRequested
  // When a screen opens, it still waits for a request that is less than half a second old. This one has to be older.
  await page.waitForTimeout(600)
  await openCards(page)
  await expect(page.getByRole('heading', { name: 'Cards' })).toBeVisible()
  await openTransfers(page)
  await expect(list(page)).toBeVisible()

  const failure = page.getByText('Not now')
  await expect(list(page).getByText('Buy ETH').first()).toBeAttached()
  let hasFailed = false
  // All requests fail, not just one, because a late scroll event makes the app try again.
  await page.route(requests, route => {
    hasFailed = true
    return route.fulfill({ status: 500, json: { error: { message: 'Not now' } } })
  })
  await expect(async () => {
    if (!hasFailed) await scrollToEnd(page)
    expect(hasFailed).toBe(true)
  }).toPass()
  await expect(failure).toBeVisible()
  await expect(failure).toBeHidden()
  await page.unroute(requests)
  const isLoaded = page.waitForResponse(requests)
  // The button must be inside the window already, because at the end of the list the customer can't scroll any
  // further.
  const button = (await page.getByTestId('button-Try again').boundingBox())!
  await page.mouse.click(button.x + button.width / 2, button.y + button.height / 2)
  expect((await isLoaded).ok()).toBe(true)
  await expect(page.getByTestId('button-Try again')).toBeHidden()
})
