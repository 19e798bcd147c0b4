/** The number of attempts. A long list needs a few frames until it has its full height again. */
const FRAMES = 30

function scrollBack(element: Element, place: number, frames = FRAMES) {
  element.scrollTop = place
  if (element.scrollTop < place - 1 && frames > 0)
    requestAnimationFrame(() => scrollBack(element, place, frames - 1))
}

/**
 * Restores the scroll position of a list when it becomes visible again. Browsers scroll an element back to the top when
 * they hide it, for example when another screen covers it.
 */
export function restoreScrollPositions() {
  const places = new WeakMap<Element, number>()
  const hidden = new WeakSet<Element>()

  const observer = new ResizeObserver(changes => {
    for (const { target } of changes) {
      if (target.clientHeight === 0) hidden.add(target)
      else if (hidden.delete(target)) {
        scrollBack(target, places.get(target) ?? 0)
        // While the page was hidden, its header may have got an event with the position 0. This one corrects it.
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
