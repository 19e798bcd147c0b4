import { expect, test, vi } from 'vitest'
import { dropStrayClicks } from './dropStrayClicks'

const buttonWith = (onClick: () => void) => {
  const button = document.body.appendChild(document.createElement('button'))
  button.addEventListener('click', onClick)
  return button
}
const click = (target: Element, detail: number, pointerType = 'mouse') =>
  target.dispatchEvent(
    Object.assign(new MouseEvent('click', { bubbles: true, cancelable: true, detail }), { pointerType }),
  )

test('the second click of a double click presses no element that was not there at the first', () => {
  dropStrayClicks()
  const [review, pay] = [vi.fn(), vi.fn()]
  const [reviewButton, payButton] = [buttonWith(review), buttonWith(pay)]

  click(reviewButton, 1)
  click(payButton, 2)
  click(reviewButton, 1, 'touch')
  click(payButton, 1, 'touch')
  expect(review).toHaveBeenCalledTimes(2)
  expect(pay).not.toHaveBeenCalled()

  // A separate click counts, however soon it comes. So does a double click on one button.
  click(payButton, 1)
  click(payButton, 2)
  expect(pay).toHaveBeenCalledTimes(2)
})
