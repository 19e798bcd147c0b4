import { createHash } from 'node:crypto'
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import path from 'node:path'
import { npx, root, run } from './run.mjs'

const at = (...parts) => path.join(root, ...parts)

/** What the browser app is made of: a change in any of it asks for a new build. */
const SOURCES = [
  'src',
  'index.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'public',
  '.env',
]

function files(entry) {
  if (!existsSync(entry)) return []
  if (statSync(entry).isFile()) return [entry]
  return readdirSync(entry)
    .sort()
    .flatMap(name => files(path.join(entry, name)))
}

function fingerprint(entries) {
  const hash = createHash('sha256')
  for (const file of entries.flatMap(entry => files(at(entry)))) {
    if (/\.test\.tsx?$/.test(file)) continue
    hash.update(path.relative(root, file)).update(readFileSync(file))
  }
  return hash.digest('hex')
}

const read = file => (existsSync(file) ? readFileSync(file, 'utf8') : '')

function write(file, text) {
  mkdirSync(path.dirname(file), { recursive: true })
  writeFileSync(file, text)
}

/** Installs the libraries when the lock file asks for others than are there. */
export async function install() {
  const stamp = at('node_modules', '.installed')
  const wanted = fingerprint(['package-lock.json'])
  if (read(stamp) === wanted) return
  console.log('Installing libraries ...')
  const { code } = await run('npm', ['ci', '--no-audit', '--no-fund'])
  if (code !== 0) throw new Error('npm ci failed: see its lines above')
  write(stamp, wanted)
}

/** Builds the app for the browser when its sources changed. Gives what the bundler printed on a failure. */
export async function buildWeb({ quiet = false } = {}) {
  const folder = at('dist', 'web')
  const stamp = at('dist', 'web.built')
  const wanted = fingerprint(SOURCES)
  if (read(stamp) === wanted && existsSync(path.join(folder, 'index.html'))) return { code: 0, output: '' }
  if (!quiet) console.log('Building the app for the browser ...')
  // The settings are baked in while files are transformed, so a cached transform may hold old ones.
  const clear =
    read(at('dist', 'settings.built')) !== fingerprint(['.env', 'app.config.js']) ? ['--clear'] : []
  const result = await npx(['expo', 'export', '--platform', 'web', '--output-dir', folder, ...clear], {
    quiet,
  })
  if (result.code === 0) {
    write(stamp, wanted)
    write(at('dist', 'settings.built'), fingerprint(['.env', 'app.config.js']))
  }
  return result
}
