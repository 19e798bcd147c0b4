import path from 'node:path'

const FLOORS = ['platform', 'services', 'ui', 'features', 'app']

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

const IMPORTED = /(?:\bfrom|\bimport|\bimport\()\s*(['"])([^'"]+)\1/g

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

function refusal(file, target, screens) {
  const [from, feature] = file.split('/')
  const [to, other] = target.split('/')
  const [climbsFrom, climbsTo] = [FLOORS.indexOf(from), FLOORS.indexOf(to)]
  if (climbsFrom < 0 || climbsTo < 0) return undefined
  if (climbsTo > climbsFrom) return `${from} stands below ${to}`
  if (from !== 'features' || to !== 'features' || other === feature) return undefined
  const unlisted = [feature, other].find(name => !FEATURES.includes(name))
  if (unlisted) return `${unlisted} has no place in the order of features`
  if (FEATURES.indexOf(other) > FEATURES.indexOf(feature)) return `${feature} stands below ${other}`
  return screens.has(target) ? "another feature's screens are reached by route" : undefined
}

/**
 * The imports of a source file that break the order of the floors, or of the features. `file` is its path below `src/`,
 * `screens` are the modules of all screens.
 */
export function brokenImports(file, text, screens = new Set()) {
  return [...text.matchAll(IMPORTED)].flatMap(([, , name]) => {
    const target = targetOf(file, name)
    const reason = target && refusal(file, target, screens)
    return reason ? [`src/${file} imports ${name}: ${reason}`] : []
  })
}
