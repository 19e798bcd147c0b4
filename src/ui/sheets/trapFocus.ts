const FOCUSABLE = 'a[href], button, input, select, textarea, [tabindex]'
const TEXT_FIELDS = 'input, textarea'

/** The open sheets. The topmost one is last. */
const frames: HTMLElement[] = []

const follows = (element: Element, other: Element) =>
  element.compareDocumentPosition(other) === Node.DOCUMENT_POSITION_FOLLOWING

function onKeyDown(event: KeyboardEvent) {
  const frame = frames.at(-1)
  if (event.key !== 'Tab' || !frame) return
  const from = document.activeElement ?? document.body
  // A dialog above the sheet handles the Tab key itself.
  const dialog = from.closest('[aria-modal="true"]')
  if (dialog && follows(frame, dialog)) return

  const stops = [...frame.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    stop => stop.tabIndex >= 0 && stop.getClientRects().length > 0,
  )
  const isAhead = (stop: Element) => (event.shiftKey ? follows(stop, from) : follows(from, stop))
  if (frame.contains(from) && stops.some(isAhead)) return
  event.preventDefault()
  stops.at(event.shiftKey ? -1 : 0)?.focus()
}

/**
 * Takes the focus from a button behind the sheet, because the next Enter would press it, and returns that button. A
 * text field keeps the focus, because the user may be typing in it.
 */
function blurButtonBehind(frame: HTMLElement) {
  const button = document.activeElement
  if (!(button instanceof HTMLElement) || frame.contains(button) || button.matches(TEXT_FIELDS))
    return undefined
  button.blur()
  return button
}

/**
 * While a sheet is open, the Tab key stays in it, and no button behind it has the focus. Returns the function that ends
 * this. The listener runs in the capture phase, because text fields don't let key events bubble up.
 */
export function trapFocus(frame: HTMLElement): () => void {
  if (frames.length === 0) document.addEventListener('keydown', onKeyDown, true)
  frames.push(frame)
  const button = blurButtonBehind(frame)
  return () => {
    frames.splice(frames.indexOf(frame), 1)
    if (frames.length === 0) document.removeEventListener('keydown', onKeyDown, true)
    const { activeElement, body } = document
    // The element that was pressed in the sheet disappears together with it.
    if (activeElement === body || frame.contains(activeElement)) button?.focus({ preventScroll: true })
  }
}
