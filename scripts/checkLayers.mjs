// Reports imports and files that break the order of layers and features: see docs/architecture.md.
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { brokenRules, screensIn } from './lib/layers.mjs'
import { root } from './lib/run.mjs'

const folder = path.join(root, 'src')

const sources = readdirSync(folder, { recursive: true })
  .filter(file => /\.tsx?$/.test(file))
  .map(file => ({
    file: file.split(path.sep).join('/'),
    text: readFileSync(path.join(folder, file), 'utf8'),
  }))

const screens = new Set(
  sources
    .filter(({ file }) => /^features\/[^/]+\/screens\.ts$/.test(file))
    .flatMap(({ file, text }) => screensIn(file, text)),
)

const broken = sources.flatMap(({ file, text }) => brokenRules(file, text, screens))

for (const line of broken) console.error(line)
if (broken.length > 0) {
  console.error('\nSee "Layers" in docs/architecture.md for what may import what, and for the alternatives.')
  process.exit(1)
}
