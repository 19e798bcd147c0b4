/** A long list needs a few frames until it has its height again. */
const FRAMES = 30

function scrollBack(element: Element, place: number, frames = FRAMES) {
  element.scrollTop = place
  if (element.scrollTop < place - 1 && frames > 0)
    requestAnimationFrame(() => scrollBack(element, place, frames - 1))
}

/**
 * A browser scrolls whatever it hides back to the top: a list under another screen would lose its customer's place.
 * This puts it back when the list is shown again.
 */
export function restoreScrollPositions() {
  const places = new WeakMap<Element, number>()
  const hidden = new WeakSet<Element>()

  const observer = new ResizeObserver(changes => {
    for (const { target } of changes) {
      if (target.clientHeight === 0) hidden.add(target)
      else if (hidden.delete(target)) {
        scrollBack(target, places.get(target) ?? 0)
        // The last thing that its header has heard may be the top, where a hidden page stands.
        target.dispatchEvent(new Event('scroll'))
      }
    }
  })

  function remember({ target }: Event) {
    if (!(target instanceof Element) || target.clientHeight === 0 || hidden.has(target)) return
    places.set(target, target.scrollTop)
    observer.observe(target)
  }
  document.addEventListener('scroll', remember, { capture: true, passive: true })
}
