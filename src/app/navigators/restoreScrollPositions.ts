/** The number of attempts. A long list needs a few frames until it has its full height again. */
const MAX_FRAMES = 30

function scrollBack(element: Element, position: number, frames = MAX_FRAMES) {
  element.scrollTop = position
  if (element.scrollTop < position - 1 && frames > 0)
    requestAnimationFrame(() => scrollBack(element, position, frames - 1))
}

/**
 * Restores the scroll position of a list when it becomes visible again. Browsers scroll an element back to the top when
 * they hide it, for example when another screen covers it.
 */
export function restoreScrollPositions() {
  const positions = new WeakMap<Element, number>()
  const hidden = new WeakSet<Element>()

  const observer = new ResizeObserver(changes => {
    for (const { target } of changes) {
      if (target.clientHeight === 0) hidden.add(target)
      else if (hidden.delete(target)) {
        scrollBack(target, positions.get(target) ?? 0)
        // While the page was hidden, its header may have got an event with the position 0. This one corrects it.
        target.dispatchEvent(new Event('scroll'))
      }
    }
  })

  function remember({ target }: Event) {
    if (!(target instanceof Element) || target.clientHeight === 0 || hidden.has(target)) return
    positions.set(target, target.scrollTop)
    observer.observe(target)
  }
  document.addEventListener('scroll', remember, { capture: true, passive: true })
}
