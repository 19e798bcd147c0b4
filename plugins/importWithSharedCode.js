// What `import()` runs in the app. Not a build file: the bundler puts it into every bundle.
const importModule = require('expo/internal/async-require-module')

let shared

/**
 * What several lazily loaded screens have in common lies in one file of its own. The bundler's page would load
 * it before anything shows; the page that `npm start` writes only names it in `sharedCode`, and the first
 * `import()` fetches it. Phones have everything on board.
 */
function withSharedCode(id, paths, name) {
  const { sharedCode, __loadBundleAsync: load } = globalThis
  if (!sharedCode) return importModule(id, paths, name)
  importModule.prefetch(id, paths)
  shared ??= load(sharedCode).catch(error => {
    shared = undefined
    throw error
  })
  return shared.then(() => importModule(id, paths, name))
}

module.exports = Object.assign(withSharedCode, importModule)
