/** Who presses twice does so within this time, in milliseconds, */
const TWICE = 400
/** and this near, in pixels. A browser counts only the clicks of a mouse. */
const NEAR = 24

const pressedBy = ({ target }: Event) =>
  target instanceof Element ? target.closest('button, a, input, textarea, [role], [tabindex]') : null

/**
 * The second click of a double one was meant for what was there at the first. When the page has changed in between, it
 * would press what stands there now: after "Review" the button that pays, before anybody has seen the review.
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
