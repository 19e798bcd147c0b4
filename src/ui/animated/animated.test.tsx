import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { AmountLabel } from './AmountLabel'
import { AnimatedButton } from './AnimatedButton'
import { TrendIndicator } from './TrendIndicator'

afterEach(cleanup)

const rgb = {
  black: 'rgb(0, 0, 0)',
  grey: 'rgb(173, 181, 189)',
  red: 'rgb(245, 76, 62)',
  green: 'rgb(9, 190, 103)',
}
const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color

it.each([
  ['-2.5', '2.5%', rgb.red],
  ['+3.1', '3.1%', rgb.green],
  ['0.0', '0.0%', rgb.green],
  [undefined, '0%', rgb.grey],
])('the trend %s reads %s', (value, text, color) => {
  render(<TrendIndicator value={value} />)
  expect(colorOf(text)).toBe(color)
})

it.each([
  ['0.00012', '$0', '.00012', rgb.black],
  ['12.50', '$12', '.50', rgb.grey],
  ['1 234.50', '$1 234', '.50', rgb.grey],
])(
  'the amount %s steps back behind its point where more stands before it',
  (value, whole, decimals, color) => {
    render(<AmountLabel value={value} currency="$" />)
    expect(colorOf(whole)).toBe(rgb.black)
    expect(colorOf(decimals)).toBe(color)
  },
)

it('a filling button can be pressed early and still completes, but not once it is gone', () => {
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
