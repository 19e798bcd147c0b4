import path from 'node:path'

const LAYERS = ['platform', 'services', 'ui', 'features', 'app']

/** From bottom to top: a feature may import those before it. */
export const FEATURES = [
  'customer',
  'kyc',
  'transactions',
  'auth',
  'wallet',
  'external-wallets',
  'buy',
  'rewards',
  'settings',
  'cards',
  'dev-tools',
  'send',
  'transaction-details',
  'earn',
  'exchange',
  'top-up',
  'trading',
  'sell',
  'home',
]

/** Matches static and lazy imports. For a re-export, the first group holds its `export`. */
const IMPORTED = /(\bexport\b[^'"`=(]*)?\b(?:from|import|require)\s*\(?\s*(['"`])([^'"`]+)\2/g

/** The imported module as a path below `src/`, such as "features/kyc/kycModel"; undefined for a library. */
function targetOf(file, name) {
  if (name.startsWith('@/')) return name.slice(2)
  return name.startsWith('.') ? path.posix.join(path.posix.dirname(file), name) : undefined
}

/** The modules that a feature's `screens.ts` loads: its screens. Other features must not import them. */
export const screensIn = (file, text) =>
  [...text.matchAll(/\bimport\b(?! type\b)[^'"]*(['"])(\.[^'"]+)\1/g)].map(([, , name]) =>
    targetOf(file, name),
  )

/** The reason why a file is in the wrong place, if it is. */
function misplacement(file) {
  const [layer, feature] = file.split('/')
  if (!LAYERS.includes(layer)) return `${layer} is none of the layers`
  return layer === 'features' && !FEATURES.includes(feature)
    ? `${feature} has no place in the order of features (scripts/lib/layers.mjs)`
    : undefined
}

function refusal(file, target, isReExport, screens) {
  const [from, feature] = file.split('/')
  const [to, other] = target.split('/')
  if (to === '..' && !/\.(test|fixture)\.tsx?$/.test(file)) return 'it is no part of the app'
  if (LAYERS.indexOf(to) > LAYERS.indexOf(from)) return `${from} stands below ${to}`
  if (from !== 'features' || to !== 'features') return undefined
  if (FEATURES.indexOf(other) > FEATURES.indexOf(feature)) return `${feature} stands below ${other}`
  const isOwn = other === feature && !isReExport
  return screens.has(target) && !isOwn ? 'a screen is reached by its route' : undefined
}

/**
 * Lists the imports of a source file that break the order of layers or features. `file` is its path below `src/`;
 * `screens` are the modules of all screens.
 */
export function brokenRules(file, text, screens = new Set()) {
  const misplaced = misplacement(file)
  if (misplaced) return [`src/${file}: ${misplaced}`]
  return [...text.matchAll(IMPORTED)].flatMap(([, reExport, , name]) => {
    const target = targetOf(file, name)
    const reason = target && refusal(file, target, !!reExport, screens)
    return reason ? [`src/${file} imports ${name}: ${reason}`] : []
  })
}
