const { readFileSync } = require('node:fs')
const path = require('node:path')

const PICTURE = '.png'

/**
 * Replaces `inlineFile('leaflet/dist/leaflet.css')` with the content of that library file, and an image with its data
 * URL. HTML pages that the app generates need this, because they cannot load any file of the app.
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
