import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { restartForNewWindow } from '@/platform/appRestart'
import { Launch } from './Launch'

vi.mock('./App', () => ({ App: () => 'home' }))
vi.mock('@/platform/appRestart')

test('a second window restarts the app instead of showing it', () => {
  const first = render(<Launch />)
  first.rerender(<Launch />)
  expect(screen.getByText('home')).toBeTruthy()
  expect(restartForNewWindow).not.toHaveBeenCalled()

  first.unmount()
  const { container } = render(<Launch />)
  expect(container.textContent).toBe('')
  expect(restartForNewWindow).toHaveBeenCalledOnce()
})
