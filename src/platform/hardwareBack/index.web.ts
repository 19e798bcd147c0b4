type Handler = () => boolean

/** Milliseconds that the browser may take to leave the page. */
const LEAVE_TIMEOUT = 300

const handlers: Handler[] = []
let isListening = false

/**
 * On a desktop, the sandbox shows the app in an iframe. The app then uses the history of the outer page, because a
 * reload keeps only that one.
 */
const outerPage = () => (window.frameElement ? window.parent : window)

/**
 * Adds an extra entry to the browser's history. The browser's back button then only removes this entry instead of
 * leaving the page, and the app can handle the press. After that, the entry is added again. After a reload the page is
 * still on the extra entry: `isAhead` marks it, so that no second one is added.
 */
function listen() {
  isListening = true
  const page = outerPage()
  if (!page.history.state?.isAhead) page.history.pushState({ isAhead: true }, '')
  page.addEventListener('popstate', onPopState, { once: true })
}

function onPopState() {
  const isHandled = handlers.toReversed().some(handler => handler())
  if (isHandled) return listen()
  outerPage().history.back()
  // If there is no earlier page, the browser stays on this one.
  setTimeout(listen, LEAVE_TIMEOUT)
}

/**
 * The browser's back button replaces the one of a phone. Calls the newest handler first. A handler returns true if it
 * has handled the press; older handlers are then not called.
 */
export function onHardwareBack(handler: Handler): () => void {
  if (!isListening) listen()
  handlers.push(handler)
  return () => void handlers.splice(handlers.indexOf(handler), 1)
}

const closeHandlers: (() => void)[] = []

function onKeyUp({ key }: KeyboardEvent) {
  if (key === 'Escape') closeHandlers.at(-1)?.()
}

/**
 * The Escape key closes the sheet or dialog that was opened last, and never leaves a page. The `Modal` of a dialog
 * handles the key itself, and stops the event at the document.
 */
export function onEscape(close: () => void): () => void {
  if (closeHandlers.length === 0) window.addEventListener('keyup', onKeyUp)
  closeHandlers.push(close)
  return () => {
    closeHandlers.splice(closeHandlers.indexOf(close), 1)
    if (closeHandlers.length === 0) window.removeEventListener('keyup', onKeyUp)
  }
}

let pauses = 0

/** `onTypedKey` reports no keys until the returned function is called. */
export function pauseTypedKeys(): () => void {
  pauses += 1
  return () => void (pauses -= 1)
}

/**
 * Reports pressed keys, but not while a sheet or a dialog is open over the page, not those typed into a text field, and
 * no shortcuts of the browser. A key that is held down is reported once.
 */
export function onTypedKey(listener: (key: string) => void): () => void {
  function onKeyDown({ key, ctrlKey, metaKey, altKey, repeat }: KeyboardEvent) {
    if (pauses === 0 && !ctrlKey && !metaKey && !altKey && !repeat) listener(key)
  }
  // React Native's text fields stop the event before it reaches the document.
  document.addEventListener('keydown', onKeyDown)
  return () => document.removeEventListener('keydown', onKeyDown)
}
