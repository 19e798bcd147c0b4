import { readdirSync, readFileSync, rmSync } from 'node:fs'
import { SourceMap } from 'node:module'
import path from 'node:path'
import { root, tool } from '../lib/run.mjs'

/** Missing features of the phones' engine that can be found by name. The full list is in `native/engine.js`. */
const MISSING = /\.toSorted\(|\b(Object|Map)\.groupBy\(|\bArray\.fromAsync\(/

/** Builds the JavaScript bundle of a phone without minifying it, and maps places in it back to the sources. */
export async function buildBundle(system) {
  const output = path.join(root, 'dist', 'phone', system)
  rmSync(output, { recursive: true, force: true })
  const options = ['--no-bytecode', '--no-minify', '--source-maps', '--output-dir', output]
  const built = await tool(['expo', 'export', '--platform', system, ...options], {
    quiet: true,
    env: { EXPO_OVERRIDE_METRO_CONFIG: path.join(root, 'scripts', 'phone', 'metro.config.cjs') },
  })
  if (built.code !== 0) throw new Error(`The build failed:\n${built.output}`)

  const folder = path.join(output, '_expo', 'static', 'js', system)
  const file = path.join(
    folder,
    readdirSync(folder).find(name => name.endsWith('.js')),
  )
  const map = new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')))

  /** An empty list for code that the bundler has added. */
  function sourceOf(row, column) {
    const { originalSource, originalLine } = map.findEntry(row, column)
    return originalSource ? [`${originalSource.replace(/^\//, '')}:${originalLine + 1}`] : []
  }

  return {
    file,

    /** The error's message with its innermost place in the app's code, or else in a library. */
    describe(error) {
      const [message] = String(error?.message ?? error).split('\n')
      const places = String(error?.stack ?? '')
        .split('\n')
        .filter(line => line.includes(path.basename(file)))
        .flatMap(line => {
          const [row, column] = line.match(/\d+:\d+(?=\)?$)/)[0].split(':')
          return sourceOf(row - 1, column - 1)
        })
      const place = places.find(name => name.startsWith('src/')) ?? places[0]
      return place ? `${message} (${place})` : message
    },

    /** Calls of missing language features, also on screens that `run.mjs` can't open by a link. */
    missingCalls: () =>
      readFileSync(file, 'utf8')
        .split('\n')
        .flatMap((line, row) => {
          const [call] = line.match(MISSING) ?? []
          return call ? sourceOf(row, line.indexOf(call)).map(place => `${call}) (${place})`) : []
        }),
  }
}
