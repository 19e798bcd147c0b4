import { useLayoutEffect } from 'react'
// @ts-expect-error -- the package has no types; only this test renders without the testing library
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { useRerenderBeforePaint } from './useRerenderBeforePaint'

const useSum = create(() => '')

const Sum = () => <b>{useSum()}</b>

function Home() {
  useLayoutEffect(() => useSum.setState('€5'), [])
  useRerenderBeforePaint()
  return <Sum />
}

test('what a layout effect stores is there before the browser can draw', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false)
  const page = document.createElement('div')
  const firstFrame = new Promise<string | null>(resolve => {
    new MutationObserver(() => resolve(page.textContent)).observe(page, { childList: true, subtree: true })
  })
  createRoot(page).render(<Home />)
  expect(await firstFrame).toBe('€5')
})
