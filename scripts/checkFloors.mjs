// Refuses imports that climb from a lower floor to a higher one: see docs/architecture.md.
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { brokenImports } from './lib/floors.mjs'
import { root } from './lib/run.mjs'

const sources = path.join(root, 'src')

const broken = readdirSync(sources, { recursive: true })
  .filter(file => /\.tsx?$/.test(file))
  .flatMap(file =>
    brokenImports(file.split(path.sep).join('/'), readFileSync(path.join(sources, file), 'utf8')),
  )

for (const line of broken) console.error(line)
process.exit(broken.length > 0 ? 1 : 0)
