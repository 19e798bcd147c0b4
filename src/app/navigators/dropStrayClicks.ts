import { DOUBLE_TAP } from '@/services/time'

/** In pixels. The two taps must also be this close together. For a mouse the browser itself counts the clicks. */
const DOUBLE_TAP_DISTANCE = 24

const pressableOf = ({ target }: Event) =>
  target instanceof Element ? target.closest('button, a, input, textarea, [role], [tabindex]') : null

/**
 * Ignores the second click of a double click if another element is there now, because the page has changed in between.
 * Otherwise a double click on "Review" would also press the button that pays, before the user has seen the review.
 */
export function dropStrayClicks() {
  let last = { element: null as Element | null, time: -DOUBLE_TAP, x: 0, y: 0 }

  function onClick(event: MouseEvent) {
    const { detail, timeStamp: time, clientX: x, clientY: y } = event
    const isNear = time - last.time < DOUBLE_TAP && Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP_DISTANCE
    const isSecond = detail > 1 || ((event as PointerEvent).pointerType === 'touch' && isNear)
    const element = pressableOf(event)
    if (isSecond && element !== last.element) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else {
      last = { element, time, x, y }
    }
  }
  document.addEventListener('click', onClick, { capture: true })
}
