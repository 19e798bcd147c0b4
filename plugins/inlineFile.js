const { readFileSync } = require('node:fs')
const path = require('node:path')

const PICTURE = '.png'

/**
 * `inlineFile('leaflet/dist/leaflet.css')` becomes the text of that file of a library, and a picture its data
 * address: for pages that the app writes itself, which can load no file of it.
 */
module.exports = function inlineFile({ types }) {
  const contentOf = (name, from) => {
    const file = require.resolve(name, { paths: [path.dirname(from)] })
    const isPicture = path.extname(file) === PICTURE
    return isPicture ? `data:image/png;base64,${readFileSync(file, 'base64')}` : readFileSync(file, 'utf8')
  }
  return {
    visitor: {
      CallExpression(call, { filename }) {
        const [name] = call.node.arguments
        if (!types.isIdentifier(call.node.callee, { name: 'inlineFile' }) || !types.isStringLiteral(name))
          return
        call.replaceWith(types.stringLiteral(contentOf(name.value, filename)))
      },
    },
  }
}
