import path from 'node:path'

const LAYERS = ['platform', 'services', 'ui', 'features', 'app']

/** From the bottom: a feature may use those before it. */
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

/** An import, also a lazy one. What is passed on at once stands behind an `export`. */
const IMPORTED = /(\bexport\b[^'"`=(]*)?\b(?:from|import|require)\s*\(?\s*(['"`])([^'"`]+)\2/g

/** The part of the sources that an import names, such as "features/kyc/kycModel"; nothing for a library. */
function targetOf(file, name) {
  if (name.startsWith('@/')) return name.slice(2)
  return name.startsWith('.') ? path.posix.join(path.posix.dirname(file), name) : undefined
}

/** What a feature's `screens.ts` loads: its screens, which no other feature imports. */
export const screensIn = (file, text) =>
  [...text.matchAll(/\bimport\b(?! type\b)[^'"]*(['"])(\.[^'"]+)\1/g)].map(([, , name]) =>
    targetOf(file, name),
  )

/** Why a file cannot stand where it does. */
function homeless(file) {
  const [layer, feature] = file.split('/')
  if (!LAYERS.includes(layer)) return `${layer} is none of the layers`
  return layer === 'features' && !FEATURES.includes(feature)
    ? `${feature} has no place in the order of features (scripts/lib/layers.mjs)`
    : undefined
}

function refusal(file, target, isPassedOn, screens) {
  const [from, feature] = file.split('/')
  const [to, other] = target.split('/')
  if (to === '..' && !/\.(test|fixture)\.tsx?$/.test(file)) return 'it is no part of the app'
  if (LAYERS.indexOf(to) > LAYERS.indexOf(from)) return `${from} stands below ${to}`
  if (from !== 'features' || to !== 'features') return undefined
  if (FEATURES.indexOf(other) > FEATURES.indexOf(feature)) return `${feature} stands below ${other}`
  const isOwn = other === feature && !isPassedOn
  return screens.has(target) && !isOwn ? 'a screen is reached by its route' : undefined
}

/**
 * What breaks the order of the layers, or of the features, in a source file. `file` is its path below `src/`, `screens`
 * are the modules of all screens.
 */
export function brokenRules(file, text, screens = new Set()) {
  const misplaced = homeless(file)
  if (misplaced) return [`src/${file}: ${misplaced}`]
  return [...text.matchAll(IMPORTED)].flatMap(([, passedOn, , name]) => {
    const target = targetOf(file, name)
    const reason = target && refusal(file, target, !!passedOn, screens)
    return reason ? [`src/${file} imports ${name}: ${reason}`] : []
  })
}
