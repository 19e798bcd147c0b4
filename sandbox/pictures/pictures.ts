import { readFileSync } from 'node:fs'
import { Hono, type Context } from 'hono'
import { encodeQR } from 'qr'
import { animationOf } from './animation'
import { ICONS, IMAGES } from './catalogue'
import { flagOf, hueOf } from './drawing'
import { badge, coin, illustration } from './illustrations'

const A_DAY = 'public, max-age=86400'

const svg = (c: Context, text: string) =>
  c.body(text, 200, { 'Content-Type': 'image/svg+xml', 'Cache-Control': A_DAY })

/** The key is the part of the path after the folder, without the file extension. */
const keyOf = (c: Context, folder: string) =>
  decodeURIComponent(c.req.path.slice(c.req.path.indexOf(folder) + folder.length)).replace(/\.\w+$/, '')

function qrCode(text: string): string {
  const rows = encodeQR(text, 'raw', { border: 2 })
  const size = rows.length
  const dark = rows.flatMap((cells, y) => cells.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')))
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 ${size} ${size}" ` +
    `shape-rendering="crispEdges"><path fill="white" d="M0 0h${size}v${size}H0z"/><path d="${dark.join('')}"/></svg>`
  )
}

/**
 * The asset servers. The app requests PNG and JPEG files, but gets SVG drawings. Browsers accept them, because they
 * go by the content type. An unknown key gets a neutral picture in a colour of its own.
 */
export function pictures() {
  const api = new Hono()

  api.get('/app-icons/flags/:file', c => {
    const code = c.req.param('file').replace(/_flag\.\w+$/, '')
    return svg(c, flagOf(code) ?? badge('flag', hueOf(code)))
  })
  api.get('/app-icons/merchants/:file', c => {
    const name = c.req.param('file')
    return svg(c, coin(name[0]!, hueOf(name), 'tile'))
  })
  api.get('/app-icons/*', c => {
    const key = keyOf(c, '/app-icons/')
    return svg(c, ICONS.get(key)?.() ?? badge('sparkle', hueOf(key)))
  })
  api.get('/app-images/*', c => {
    const key = keyOf(c, '/app-images/')
    return svg(c, IMAGES.get(key)?.() ?? illustration('image', hueOf(key)))
  })
  api.get('/app-lotties/*', c =>
    c.json(animationOf(keyOf(c, '/app-lotties/')), 200, { 'Cache-Control': A_DAY }),
  )
  // All keys get the same video, which shows growing savings.
  api.get('/app-videos/*', c =>
    c.body(readFileSync(new URL('savings.mp4', import.meta.url)), 200, {
      'Content-Type': 'video/mp4',
      'Cache-Control': A_DAY,
    }),
  )
  api.get('/qr/*', c => svg(c, qrCode(keyOf(c, '/qr/'))))
  return api
}
