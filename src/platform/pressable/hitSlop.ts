import type { Insets } from 'react-native'

/** The key in an element's `dataset`. Its value is a JSON text of `Insets`. */
export const HIT_SLOP_ATTRIBUTE = 'hitSlop'

const PRESSABLE = 'a, button, input, textarea, select, [tabindex]'
const TEXT_FIELD = 'input, textarea'

/** Whether the point is in the visible area of the element, or not further outside of it than the insets allow. */
function isWithin(
  element: Element,
  x: number,
  y: number,
  { top = 0, right = 0, bottom = 0, left = 0 }: Insets = {},
) {
  const box = element.getBoundingClientRect()
  return x >= box.left - left && x <= box.right + right && y >= box.top - top && y <= box.bottom + bottom
}

function distance(element: Element, x: number, y: number) {
  const { left, right, top, bottom } = element.getBoundingClientRect()
  return Math.hypot(Math.max(left - x, 0, x - right), Math.max(top - y, 0, y - bottom))
}

/** False if another page or a sheet covers the middle of the element. */
function isUncovered(element: Element) {
  const { left, right, top, bottom } = element.getBoundingClientRect()
  return element.contains(document.elementFromPoint((left + right) / 2, (top + bottom) / 2))
}

/** The pressable element or the text field in whose visible area the point is. */
function pressableAt(target: Element, x: number, y: number): Element | null | undefined {
  // A text field's box is larger than the field in it.
  if ([...target.children].some(child => child.matches(TEXT_FIELD))) return target
  // The browser reports a press on a disabled button as a press on the page below it.
  const disabled = [...target.querySelectorAll('[aria-disabled=true]')].find(element =>
    isWithin(element, x, y),
  )
  return disabled ?? target.closest(PRESSABLE)
}

/** The element that gets a press beside it because of its `hitSlop`. */
function elementBeside({ target, clientX: x, clientY: y }: MouseEvent): HTMLElement | undefined {
  if (!(target instanceof Element)) return undefined
  const pressed = pressableAt(target, x, y)
  return [...document.querySelectorAll<HTMLElement>('[data-hit-slop]')]
    .filter(element => {
      const insets = JSON.parse(element.dataset[HIT_SLOP_ATTRIBUTE]!) as Insets
      // On phones, too, a button within a pressable row gets the presses beside it.
      const isFree = !pressed || (pressed !== element && pressed.contains(element))
      return isFree && isWithin(element, x, y, insets) && isUncovered(element)
    })
    .sort((one, other) => distance(one, x, y) - distance(other, x, y))[0]
}

/**
 * Makes buttons react to presses beside them, as `hitSlop` does on phones. If the press is in the visible area of
 * another button or of a text field, that one gets it.
 *
 * An invisible larger element around the button would not do, because it would cover its neighbours.
 */
export function installHitSlop() {
  /** Where the press began. A drag that only ends beside a button must not press it. */
  let start: HTMLElement | undefined

  addEventListener('pointerdown', event => (start = elementBeside(event)), { capture: true })
  // Listens on the window, so that it runs before all other listeners. They get only the new event.
  addEventListener(
    'click',
    event => {
      const element = start
      start = undefined
      // Clicks by the keyboard or by scripts have no position, and `detail` is 0.
      if (!element || !event.detail || elementBeside(event) !== element) return
      event.preventDefault()
      event.stopImmediatePropagation()
      element.dispatchEvent(new PointerEvent('click', event))
    },
    { capture: true },
  )
}
