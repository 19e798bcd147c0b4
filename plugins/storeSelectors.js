/**
 * Rewrites `useKycStore.use.userKycInfo()` to `useKycStore(state => state.userKycInfo)` before the React compiler runs.
 * Both are hooks, but the compiler cannot tell that from the name `userKycInfo`: it would call the first form once, and
 * reuse the result in every later render.
 */
module.exports = function storeSelectors({ types }) {
  const isStore = node => types.isIdentifier(node) && /^use[A-Z]/.test(node.name)
  const isSelector = node =>
    types.isMemberExpression(node, { computed: false }) &&
    types.isMemberExpression(node.object, { computed: false }) &&
    types.isIdentifier(node.object.property, { name: 'use' }) &&
    isStore(node.object.object)

  const visitor = {
    CallExpression(path) {
      const { callee } = path.node
      if (!isSelector(callee)) return
      const state = types.identifier('state')
      const selector = types.arrowFunctionExpression(
        [state],
        types.memberExpression(state, types.identifier(callee.property.name)),
      )
      path.replaceWith(types.callExpression(callee.object.object, [selector]))
    },
  }

  // The React compiler runs when Babel enters the program, so the rewriting must be finished by then.
  return { visitor: { Program: path => path.traverse(visitor) } }
}
