/** In milliseconds. Two taps within this time can be a double tap. */
const TWICE = 400
/** In pixels. The two taps must also be this close together. For a mouse the browser itself counts the clicks. */
const NEAR = 24

const pressedBy = ({ target }: Event) =>
  target instanceof Element ? target.closest('button, a, input, textarea, [role], [tabindex]') : null

/**
 * Ignores the second click of a double click if another element is there now, because the page has changed in between.
 * Otherwise a double click on "Review" would also press the button that pays, before the user has seen the review.
 */
export function dropStrayClicks() {
  let last = { element: null as Element | null, time: -TWICE, x: 0, y: 0 }

  function judge(event: MouseEvent) {
    const { detail, timeStamp: time, clientX: x, clientY: y } = event
    const isNear = time - last.time < TWICE && Math.hypot(x - last.x, y - last.y) < NEAR
    const isSecond = detail > 1 || ((event as PointerEvent).pointerType === 'touch' && isNear)
    const element = pressedBy(event)
    if (isSecond && element !== last.element) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else {
      last = { element, time, x, y }
    }
  }
  document.addEventListener('click', judge, { capture: true })
}
