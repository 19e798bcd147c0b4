/**
 * The bundler makes a file of its own for each `import()` inside a library, and moves the code that these files share
 * into the code that the first page loads. The app loads viem as a whole with `loadEvm`, so this plugin keeps the whole
 * library in one file.
 */
const NOT_SPLIT = /[\\/]node_modules[\\/]viem[\\/]/

module.exports = function inlineDynamicImport({ template }) {
  const inlined = template.expression('Promise.resolve().then(() => require(SOURCE))')
  return {
    visitor: {
      CallExpression(path, { filename }) {
        if (path.node.callee.type !== 'Import' || !NOT_SPLIT.test(filename ?? '')) return
        path.replaceWith(inlined({ SOURCE: path.node.arguments[0] }))
      },
    },
  }
}
