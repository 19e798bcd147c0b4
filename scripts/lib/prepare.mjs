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
import { settingNames } from '../../buildSettings.js'
import { tool, root, run } from './run.mjs'

const at = (...parts) => path.join(root, ...parts)

/** What the browser app is made of: a change in any of it asks for a new build. */
const SOURCES = [
  'src',
  'index.ts',
  'app.config.js',
  'buildSettings.js',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'plugins',
  'public',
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
    if (/\.(test|fixture)\.tsx?$/.test(file)) continue
    hash.update(path.relative(root, file)).update(readFileSync(file))
  }
  return hash.digest('hex')
}

const read = file => (existsSync(file) ? readFileSync(file, 'utf8') : '')

function write(file, text) {
  mkdirSync(path.dirname(file), { recursive: true })
  writeFileSync(file, text)
}

const packagesOf = (...lockFile) => JSON.parse(read(at(...lockFile)) || '{}').packages ?? {}

/** Whether everything that the lock file asks for is there, whoever installed it. */
function isInstalled() {
  // Written by npm when it has finished.
  const installed = packagesOf('node_modules', '.package-lock.json')
  return Object.entries(packagesOf('package-lock.json')).every(
    ([place, { version, optional }]) => !place || optional || installed[place]?.version === version,
  )
}

export async function install() {
  if (isInstalled()) return
  console.log('Installing libraries ...')
  const { code } = await run('npm', ['ci', '--no-audit', '--no-fund'])
  if (code !== 0) throw new Error('npm ci failed: see its lines above')
}

const settingsFingerprint = () =>
  createHash('sha256')
    .update(JSON.stringify(settingNames.map(name => process.env[name] ?? '')))
    .digest('hex')

/** Leaves what lazily loaded screens share to the first of them: `plugins/importWithSharedCode.js`. */
function postponeSharedCode(page) {
  const script = /<script src="([^"]+\/__common-[^"]+\.js)" defer><\/script>/
  write(page, read(page).replace(script, '<script>sharedCode = "$1"</script>'))
}

/** Builds the app for the browser when its sources or settings changed. Gives what the bundler printed on a failure. */
export async function buildWeb({ quiet = false } = {}) {
  const folder = at('dist', 'web')
  const [stamp, settingsStamp] = [at('dist', 'web.built'), at('dist', 'settings.built')]
  const settings = settingsFingerprint()
  const wanted = `${fingerprint(SOURCES)} ${settings}`
  if (read(stamp) === wanted && existsSync(path.join(folder, 'index.html'))) return { code: 0, output: '' }
  if (!quiet) console.log('Building the app for the browser, which takes a minute or two ...')
  // The settings are baked in while files are transformed, so a cached transform may hold old ones.
  const clear = read(settingsStamp) === settings ? [] : ['--clear']
  const fresh = `${folder}.new`
  rmSync(fresh, { recursive: true, force: true })
  // The bundler says a lot about libraries, which only helps when it fails.
  const result = await tool(['expo', 'export', '--platform', 'web', '--output-dir', fresh, ...clear], {
    quiet: true,
  })
  if (result.code !== 0) {
    if (!quiet) console.error(result.output)
    return result
  }
  postponeSharedCode(path.join(fresh, 'index.html'))

  // A running sandbox serves the old app until the new one is whole.
  rmSync(folder, { recursive: true, force: true })
  renameSync(fresh, folder)
  write(stamp, wanted)
  write(settingsStamp, settings)
  return result
}
