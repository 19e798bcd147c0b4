import { transformSync, type TransformCaller } from '@babel/core'
import { expect, test } from 'vitest'

const source = `
  import { useKycStore } from './kycStore'
  export const Name = () => <b>{useKycStore.use.userName()}</b>
`

/** What Metro passes to Babel as `caller`. Without `supportsReactCompiler` the React compiler does not run. */
const caller = { name: 'metro', platform: 'ios', supportsReactCompiler: true } as TransformCaller

test('a compiled component reads its store on every render', () => {
  const { code } = transformSync(source, { filename: `${process.cwd()}/src/Name.tsx`, caller })!
  expect(code).toContain('react/compiler-runtime')

  let userName = 'Ana'
  const use = { userName: () => userName }
  const useKycStore = Object.assign((select: (state: object) => unknown) => select({ userName }), { use })
  const memory = Array.from({ length: 10 }, () => Symbol.for('react.memo_cache_sentinel'))
  const modules: Record<string, object> = {
    './kycStore': { useKycStore },
    'react/compiler-runtime': { c: () => memory },
    'react/jsx-runtime': { jsx: (_: string, { children }: { children: unknown }) => children },
  }
  const exports: { Name?: () => unknown } = {}
  new Function('require', 'exports', code!)((name: string) => modules[name], exports)

  expect(exports.Name?.()).toBe('Ana')
  userName = 'Bo'
  expect(exports.Name?.()).toBe('Bo')
})
