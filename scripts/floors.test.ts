import { expect, test } from 'vitest'
import { brokenImports } from './lib/floors.mjs'

test.each([
  ['ui/lists/List.tsx', "import type { Kyc } from '@/features/customer/identity/kycModel'", 1],
  ['ui/lists/List.tsx', "export { Kyc } from '../../features/kyc/kycModel'", 1],
  ['services/api/api.ts', "const page = () => import('@/ui/layout/Page')", 1],
  ['platform/links/index.ts', "import '@/services/log/logger'", 1],
  ['features/send/useSend.ts', "import { AddTin } from '@/features/kyc/screens/AddTin'", 1],
  ['features/send/screens/useSend.ts', "import { AddTin } from '../../kyc/screens/AddTin'", 1],
  ['features/send/useSend.ts', "import { useKycStore } from '@/features/customer/identity/kycStore'", 0],
  ['features/send/useSend.ts', "import { Review } from './screens/Review'", 0],
  ['app/App.tsx', "import { kycScreens } from '@/features/kyc/screens'\nimport x from 'react'", 0],
])('%s: %s', (file, text, broken) => {
  expect(brokenImports(file, text)).toHaveLength(broken)
})
