import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { AnimatedButton } from './AnimatedButton'

it('a filling button can be pressed early and still completes, but not after it has unmounted', () => {
  vi.useFakeTimers()
  const onPress = vi.fn()
  const onAnimationComplete = vi.fn()
  const button = (
    <AnimatedButton buttonText="OK" onPress={onPress} onAnimationComplete={onAnimationComplete} />
  )
  const { unmount } = render(button)
  act(() => vi.advanceTimersByTime(1000))
  fireEvent.click(screen.getByRole('button'))
  expect(onPress).toHaveBeenCalledOnce()
  expect(onAnimationComplete).not.toHaveBeenCalled()
  act(() => vi.advanceTimersByTime(2000))
  expect(onAnimationComplete).toHaveBeenCalledOnce()

  unmount()
  render(button).unmount()
  vi.advanceTimersByTime(5000)
  expect(onAnimationComplete).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
