/**
 * Adds icons of the open icon set to the app's own table: node scripts/addIcons.mjs copy chevron-right
 * The app ships only the icons in that table.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { pathToFileURL } from 'node:url'

const table = new URL('../src/ui/primitives/iconPaths.json', import.meta.url)
const iconSet = createRequire(import.meta.url).resolve('lucide-static/package.json')

const ellipse = (cx, cy, rx, ry) =>
  `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`

function rectangle({ x = 0, y = 0, width, height, rx, ry }) {
  const r = Number(rx ?? ry ?? 0)
  const [w, h] = [width - 2 * r, height - 2 * r]
  const corner = (dx, dy) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '')
  return `M${Number(x) + r} ${y}h${w}${corner(r, r)}v${h}${corner(-r, r)}h${-w}${corner(-r, -r)}v${-h}${corner(r, -r)}z`
}

const toPath = {
  // After the shapes are joined, a leading "m" would be relative to the last point of the shape before.
  path: ({ d }) => d.replace(/^m/, 'M0 0m'),
  circle: ({ cx, cy, r }) => ellipse(Number(cx), Number(cy), Number(r), Number(r)),
  ellipse: ({ cx, cy, rx, ry }) => ellipse(Number(cx), Number(cy), Number(rx), Number(ry)),
  line: ({ x1, y1, x2, y2 }) => `M${x1} ${y1}L${x2} ${y2}`,
  polyline: ({ points }) => `M${points}`,
  polygon: ({ points }) => `M${points}z`,
  rect: rectangle,
}

function pathOf(name) {
  const svg = readFileSync(new URL(`icons/${name}.svg`, pathToFileURL(iconSet)), 'utf8')
  const shapes = [...svg.matchAll(/<(path|circle|ellipse|line|polyline|polygon|rect)\s([^>]*)>/g)]
  return shapes
    .map(([, shape, text]) =>
      toPath[shape](
        Object.fromEntries([...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, key, value]) => [key, value])),
      ),
    )
    .join('')
}

const icons = JSON.parse(readFileSync(table, 'utf8'))
for (const name of process.argv.slice(2)) icons[name] = pathOf(name)
const sorted = Object.fromEntries(Object.entries(icons).sort(([a], [b]) => a.localeCompare(b)))
writeFileSync(table, `${JSON.stringify(sorted, null, 2)}\n`)
