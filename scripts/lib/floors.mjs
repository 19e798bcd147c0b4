import path from 'node:path'

const FLOORS = ['platform', 'services', 'ui', 'features', 'app']

const IMPORTED = /(?:\bfrom|\bimport|\bimport\()\s*(['"])([^'"]+)\1/g

/** The part of the sources that an import names, such as "features/kyc/kycModel"; nothing for a library. */
function targetOf(file, name) {
  if (name.startsWith('@/')) return name.slice(2)
  return name.startsWith('.') ? path.posix.join(path.posix.dirname(file), name) : undefined
}

function refusal(file, target) {
  const [from, feature] = file.split('/')
  const [to, other, ...inside] = target.split('/')
  const [climbsFrom, climbsTo] = [FLOORS.indexOf(from), FLOORS.indexOf(to)]
  if (climbsFrom < 0 || climbsTo < 0) return undefined
  if (climbsTo > climbsFrom) return `${from} stands below ${to}`
  const isOthers = from === 'features' && to === 'features' && other !== feature
  return isOthers && inside.includes('screens') ? "another feature's screens are reached by route" : undefined
}

/** The imports of a source file that break the order of the floors. `file` is its path below `src/`. */
export function brokenImports(file, text) {
  return [...text.matchAll(IMPORTED)].flatMap(([, , name]) => {
    const target = targetOf(file, name)
    const reason = target && refusal(file, target)
    return reason ? [`src/${file} imports ${name}: ${reason}`] : []
  })
}
