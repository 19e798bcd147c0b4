import { Hono } from 'hono'
import type { Sandbox } from '../core/sandbox'
import { escapeHtml, page } from './page'

/** The `BroadcastChannel` on which the app receives links from other tabs. */
const CHANNEL = 'zorvi-links'

/** The page behind the button of a "sent" mail. It hands the link to the tab in which the app is open. */
export function mailPages({ state }: Sandbox) {
  const pages = new Hono()

  pages.get('/:id', c => {
    const message = state.messages.find(({ id }) => id === c.req.param('id'))
    if (!message?.link) return c.html(page('No such mail', '<p>It may have been reset.</p>'), 404)
    const script = `new BroadcastChannel('${CHANNEL}').postMessage({ url: ${JSON.stringify(message.link)} })`
    return c.html(
      page(
        message.subject,
        `<p>${escapeHtml(message.text)}</p>
<p>The link was handed to the app. You can go back to its tab.</p>
<script>${script}</script>`,
      ),
    )
  })
  return pages
}
