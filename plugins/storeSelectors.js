/**
 * `useKycStore.use.userKycInfo()` is a hook, but its last name does not say so: the React compiler would call it
 * once and keep the answer. Before the compiler sees it, it becomes `useKycStore(state => state.userKycInfo)`.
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

  // The compiler works when it enters the program, so this has to be done by then.
  return { visitor: { Program: path => path.traverse(visitor) } }
}
