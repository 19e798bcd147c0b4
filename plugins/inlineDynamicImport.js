/**
 * A library that fetches parts of itself by `import()` would be cut into several files, and most of it would land in
 * the code that every first page loads. Fetched as a whole anyway, it stays whole.
 */
const WHOLE = /[\\/]node_modules[\\/]viem[\\/]/

module.exports = function inlineDynamicImport({ template }) {
  const inlined = template.expression('Promise.resolve().then(() => require(SOURCE))')
  return {
    visitor: {
      CallExpression(path, { filename }) {
        if (path.node.callee.type !== 'Import' || !WHOLE.test(filename ?? '')) return
        path.replaceWith(inlined({ SOURCE: path.node.arguments[0] }))
      },
    },
  }
}
