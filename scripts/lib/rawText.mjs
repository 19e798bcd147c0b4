// On phones a string or a number outside of a text element crashes the app. Browsers show it, which hides the bug.

/** Names of components that render their children in a plain view. */
const BOXES = /(View|Touchable|Pressable|Layout|Container|Sheet|Modal)$/

const isBox = ({ openingElement: { name } }) => BOXES.test(name.property?.name ?? name.name)

function isInBox({ parent }) {
  if (!parent || parent.type === 'JSXAttribute' || parent.type === 'Property') return false
  return parent.type === 'JSXElement' ? isBox(parent) : isInBox(parent)
}

/** The possible results of an expression: both sides of `&&`, `||` and `? :`. */
function outcomes(node) {
  if (node.type === 'LogicalExpression') return [node.left, node.right].flatMap(outcomes)
  return node.type === 'ConditionalExpression' ? [node.consequent, node.alternate].flatMap(outcomes) : [node]
}

const isBare = ({ type, value, property }) =>
  type === 'TemplateLiteral' ||
  (type === 'Literal' && (typeof value === 'number' || (typeof value === 'string' && value !== ''))) ||
  (type === 'MemberExpression' && (property.name === 'length' || property.name === 'size'))

export default {
  meta: { name: 'phones' },
  rules: {
    'no-raw-text': {
      create(context) {
        const refuse = node =>
          context.report({ node, message: 'Outside of a text element this crashes the app on phones.' })
        return {
          JSXText(node) {
            // JSX drops whitespace that contains a line break.
            const isDrawn = node.value.trim() !== '' || !node.value.includes('\n')
            if (isDrawn && isInBox(node)) refuse(node)
          },
          JSXExpressionContainer(node) {
            if (isInBox(node)) outcomes(node.expression).filter(isBare).forEach(refuse)
          },
        }
      },
    },
  },
}
