// Refuses imports that climb from a lower floor, or feature, to a higher one: see docs/architecture.md.
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { brokenImports, screensIn } from './lib/floors.mjs'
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

const broken = sources.flatMap(({ file, text }) => brokenImports(file, text, screens))

for (const line of broken) console.error(line)
process.exit(broken.length > 0 ? 1 : 0)
