// The bundler calls this module for every `import()` of the app. It runs in the app, not during the build.
const importModule = require('expo/internal/async-require-module')

let shared

/**
 * The code that several lazily loaded screens share is in one file. The HTML page that the bundler generates would load
 * this file before the first render. Therefore `scripts/lib/prepare.mjs` only writes its address into `sharedCode`, and
 * the first `import()` loads it. On phones `sharedCode` is not set, because the app contains all its code.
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
