import { act, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { CardActions } from './CardActions'

test('a second tap on the Cards tab does not press the order button that has taken its place', () => {
  vi.useFakeTimers()
  const order = vi.fn()
  const button = { text: 'Get Virtual for Free', isDisabled: false, isLoading: false, isPayment: true }
  render(<CardActions {...button} onPress={order} />)
  const orderButton = screen.getByRole('button', { name: 'Get Virtual for Free' })
  function tapAfter(milliseconds: number) {
    act(() => vi.advanceTimersByTime(milliseconds))
    for (const happen of [fireEvent.pointerDown, fireEvent.pointerUp, fireEvent.click]) happen(orderButton)
  }
  tapAfter(700)
  tapAfter(700)
  expect(order).not.toHaveBeenCalled()
  expect(getComputedStyle(orderButton).opacity).toBe('0.2')
  tapAfter(1000)
  expect(order).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
