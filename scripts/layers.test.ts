import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { brokenRules, FEATURES, screensIn } from './lib/layers.mjs'

const screens = new Set(
  screensIn(
    'features/kyc/screens.ts',
    `import { ROUTES } from '@/services/navigation/routes'
import type { KycFlow } from './form/useKycFlow'
import { First } from './form/First'
const table = { AddTin: () =>
  import('./form/AddTin').then(module => module.AddTin) }`,
  ),
)

test.each([
  ['ui/lists/List.tsx', "import type { Kyc } from '@/features/kyc/kycModel'", 1],
  ['ui/lists/List.tsx', "export { Kyc } from '../../features/kyc/kycModel'", 1],
  ['services/api/api.ts', "const page = () => import('@/ui/layout/Page')", 1],
  ['services/api/api.ts', 'const page = () => import(`@/ui/layout/Page`)', 1],
  ['platform/links/index.ts', "import '@/services/log/logger'", 1],
  ['features/send/useSend.ts', "import { AddTin } from '@/features/kyc/form/AddTin'", 1],
  ['features/send/review/useSend.ts', "import { First } from '../../kyc/form/First'", 1],
  ['features/send/useSend.ts', "import type { KycFlow } from '@/features/kyc/form/useKycFlow'", 0],
  ['features/kyc/check/useCheck.ts', "import { AddTin } from '../form/AddTin'", 0],
  ['features/kyc/check/useCheck.ts', "import { useSend } from '@/features/send/useSend'", 1],
  ['features/kyc/index.ts', "export { AddTin } from './form/AddTin'", 1],
  ['features/lottery/useTicket.ts', 'export const price = 1', 1],
  ['utils/sum.ts', 'export const sum = 1', 1],
  ['ui/lists/List.tsx', "import { assets } from '../../../sandbox/api/assets'", 1],
  ['ui/lists/List.test.tsx', "import { assets } from '../../../sandbox/api/assets'", 0],
  ['app/App.tsx', "import { kycScreens } from '@/features/kyc/screens'\nimport x from 'react'", 0],
])('%s: %s', (file, text, broken) => {
  expect(brokenRules(file, text, screens)).toHaveLength(broken)
})

test('every feature has its place in the order, and in the document that tells it', () => {
  expect(readdirSync('src/features').toSorted()).toEqual(FEATURES.toSorted())
  const [, table] = readFileSync('docs/architecture.md', 'utf8').split('| `src/features/` ')
  expect([...table!.split('\n\n')[0]!.matchAll(/^\| `([\w-]+)`/gm)].map(([, name]) => name)).toEqual(FEATURES)
})
