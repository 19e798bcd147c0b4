import { useLayoutEffect } from 'react'
// @ts-expect-error -- the package has no types; only this test renders without the testing library
import { createRoot } from 'react-dom/client'
import { expect, test, vi } from 'vitest'
import { create } from 'zustand'
import { useRerenderBeforePaint } from './useRerenderBeforePaint'

const useAmount = create(() => '')

const Amount = () => <b>{useAmount()}</b>

function Home() {
  useLayoutEffect(() => useAmount.setState('€5'), [])
  useRerenderBeforePaint()
  return <Amount />
}

test('the first paint shows what a layout effect has stored', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false)
  const page = document.createElement('div')
  const firstFrame = new Promise<string | null>(resolve => {
    new MutationObserver(() => resolve(page.textContent)).observe(page, { childList: true, subtree: true })
  })
  createRoot(page).render(<Home />)
  expect(await firstFrame).toBe('€5')
})
