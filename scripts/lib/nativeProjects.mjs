import { cpSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, symlinkSync } from 'node:fs'
import path from 'node:path'
import { tool, root } from './run.mjs'

const PARTS = [
  'app.config.js',
  'buildSettings.js',
  'package.json',
  'plugins',
  'index.ts',
  'babel.config.js',
  'metro.config.js',
  'src/assets',
]

/** Where each host asks for the root component. */
const HOSTS = [
  { folder: 'ios', file: 'AppDelegate.swift', start: 'withModuleName: "zorviApp"' },
  { folder: 'android', file: 'MainActivity.kt', start: 'getMainComponentName(): String = "zorviApp"' },
]

const find = (folder, name) =>
  readdirSync(folder, { recursive: true })
    .map(entry => path.join(folder, entry))
    .find(entry => path.basename(entry) === name && statSync(entry).isFile())

/** Generates both native projects beside the sources and checks that their hosts start "zorviApp". */
export async function checkNativeProjects() {
  const folder = path.join(root, 'dist', 'native')
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
  for (const part of PARTS) cpSync(path.join(root, part), path.join(folder, part), { recursive: true })
  symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction')

  const result = await tool(['expo', 'prebuild', '--no-install'], { quiet: true, cwd: folder })
  if (result.code !== 0) return result
  const wrong = HOSTS.filter(({ folder: host, file, start }) => {
    const source = find(path.join(folder, host), file)
    return !source || !readFileSync(source, 'utf8').includes(start)
  })
  return {
    code: wrong.length,
    output: wrong.map(({ file }) => `${file} does not start "zorviApp"`).join('\n'),
  }
}
