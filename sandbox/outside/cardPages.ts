import { randomUUID } from 'node:crypto'
import { Hono, type Context } from 'hono'
import { panOf } from '../api/cardRecords'
import { ONE_TIME_CODE, send } from '../core/messages'
import type { Sandbox } from '../core/sandbox'
import type { Account, CardPage } from '../core/state'
import { page } from './page'

const PAGE_LASTS = 15 * 60_000

/** For each purpose: the page's title, the form that follows a correct code, and the final message. */
const PAGES: Record<CardPage['purpose'], { title: string; field?: string; end?: string }> = {
  details: { title: 'Your card' },
  password: {
    title: 'Set a password',
    field:
      '<label>Password <input name="password" type="password" required minlength="8" maxlength="30"></label>',
    end: 'Your password was set.',
  },
  pin: {
    title: 'Choose a PIN',
    field:
      '<label>New PIN <input name="pin" type="password" inputmode="numeric" required pattern="[0-9]{4}"></label>',
    end: 'Your PIN was changed.',
  },
  activation: {
    title: 'Activate your card',
    field: '<p>Your card is ready.</p>',
    end: 'Your card is active.',
  },
}

/** Creates a page, "sends" its code by SMS, and returns the page's address. */
export function openCardPage(
  c: Context,
  sandbox: Sandbox,
  { id: accountId, email, phoneNumber }: Account,
  cardId: string,
  purpose: CardPage['purpose'],
) {
  const { state, now } = sandbox
  const opened = { token: randomUUID(), accountId, cardId, purpose, isConfirmed: false }
  const others = state.cardPages.filter(
    known => known.expiresAt > now() && !(known.cardId === cardId && known.purpose === purpose),
  )
  state.cardPages = [...others, { ...opened, expiresAt: now() + PAGE_LASTS }]
  const text = `${PAGES[purpose].title}: your code is ${ONE_TIME_CODE}.`
  send(c, sandbox, {
    to: phoneNumber ?? email,
    channel: 'SMS',
    subject: 'Card provider',
    text,
    code: ONE_TIME_CODE,
  })
  return `${new URL(c.req.url).origin}/card-pages/${opened.token}`
}

const form = (content: string) => `<form method="post">${content}</form>`

const codeForm = (note = '') =>
  form(`${note && `<p role="alert">${note}</p>`}
<wl-ui-one-time-password><label>Code from your SMS <input name="code" inputmode="numeric" autocomplete="one-time-code" required></label></wl-ui-one-time-password>
<p><button>Continue</button></p>`)

/**
 * The app shows these pages inside a screen of its own, so they need less space around them than the sandbox's other
 * pages.
 */
const STYLE = `<style>
  body { padding: 8px 1px } h1 { font-size: 20px; margin: 0 0 16px }
  input { display: block; box-sizing: border-box; width: 100%; margin-top: 4px; padding: 12px; font: inherit; border: 1px solid #ced4da; border-radius: 12px }
  button { padding: 10px 20px; font: inherit; border: 1px solid #ced4da; border-radius: 12px; background: white }
  .wl-button-primary { color: white; background: #284dfe }
</style>`

/**
 * The pages of the card provider. Each asks for a code first. After that it shows the card's number, or a form with
 * one button and then a message that it worked.
 */
export function cardPages(sandbox: Sandbox) {
  const pages = new Hono()

  const show = (c: Context, { purpose }: CardPage, content: string) =>
    c.html(page(PAGES[purpose].title, STYLE + content), 200, { 'Cache-Control': 'no-store' })

  function find(c: Context) {
    const found = sandbox.state.cardPages.find(
      ({ token, expiresAt }) => token === c.req.param('token') && expiresAt > sandbox.now(),
    )
    const account = sandbox.state.accounts.find(({ id }) => id === found?.accountId)
    const card = account?.cards.find(({ id }) => id === found?.cardId)
    return found && card && { found, card }
  }

  const gone = (c: Context) =>
    c.html(page('This page is over', '<p>Please ask for it again in the app.</p>'), 410)

  pages.get('/:token', c => {
    const wanted = find(c)
    if (!wanted) return gone(c)
    wanted.found.isConfirmed = false
    return show(c, wanted.found, codeForm())
  })

  pages.post('/:token', async c => {
    const wanted = find(c)
    if (!wanted) return gone(c)
    const { found, card } = wanted
    const { field, end } = PAGES[found.purpose]
    const close = () => {
      sandbox.state.cardPages = sandbox.state.cardPages.filter(known => known !== found)
    }

    if (!found.isConfirmed) {
      const { code } = await c.req.parseBody()
      if (code !== ONE_TIME_CODE) return show(c, found, codeForm('This code is wrong'))
      found.isConfirmed = true
      if (!field) {
        close()
        return show(c, found, `<p>${panOf(card).replace(/(.{4})/g, '$1 ')}</p><p>EXP 12/28, CVV 123</p>`)
      }
      const button = '<button class="wl-button wl-button-primary" type="primary">Confirm</button>'
      return show(c, found, form(`${field}<p>${button}</p>`))
    }
    close()
    if (found.purpose === 'password') card.isStaticPasswordSet = true
    if (found.purpose === 'activation' && card.status === 'INACTIVE') card.status = 'ACTIVE'
    return show(c, found, `<wl-ui-alert class="wl-alert-info">${end}</wl-ui-alert>`)
  })
  return pages
}
