// On phones a text or a number outside a text element ends the app. Browsers show it, and so hide the fault.

/** These put their children into a plain view. */
const BOXES = /(View|Touchable|Pressable|Layout|Container|Sheet|Modal)$/

const isBox = ({ openingElement: { name } }) => BOXES.test(name.property?.name ?? name.name)

function isInBox({ parent }) {
  if (!parent || parent.type === 'JSXAttribute' || parent.type === 'Property') return false
  return parent.type === 'JSXElement' ? isBox(parent) : isInBox(parent)
}

/** What an expression can come to. */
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
          context.report({ node, message: 'Outside a text element this ends the app on phones.' })
        return {
          JSXText(node) {
            // Spaces around a line break are never drawn.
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
