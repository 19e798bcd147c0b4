type Handler = () => boolean

/** How long the browser may take to leave the page. */
const LEAVING = 300

const handlers: Handler[] = []
let isListening = false

/** On a desktop the sandbox shows the app in a frame. A reload of the page keeps the history of the page alone. */
const outerPage = () => (window.frameElement ? window.parent : window)

/**
 * One entry of the page's history lies ahead of the page itself: "back" uses it up, which the app hears, and it is
 * laid anew. After a reload the page is still on that entry, which its mark tells.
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
  // Without a page before this one the browser stays here.
  setTimeout(listen, LEAVING)
}

/**
 * A browser's "back" takes the place of a phone's button. The handler that came last is asked first; one that
 * answers true has dealt with the press.
 */
export function onHardwareBack(handler: Handler): () => void {
  if (!isListening) listen()
  handlers.push(handler)
  return () => void handlers.splice(handlers.indexOf(handler), 1)
}

const closers: (() => void)[] = []

function onKeyUp({ key }: KeyboardEvent) {
  if (key === 'Escape') closers.at(-1)?.()
}

/**
 * The Escape key closes what was opened last, and never leaves a page. A dialog's window answers the key itself and
 * lets it go no further than the document.
 */
export function onEscape(close: () => void): () => void {
  if (closers.length === 0) window.addEventListener('keyup', onKeyUp)
  closers.push(close)
  return () => {
    closers.splice(closers.indexOf(close), 1)
    if (closers.length === 0) window.removeEventListener('keyup', onKeyUp)
  }
}

/**
 * Hears which keys are pressed, unless a sheet or a dialog covers the page, a text field takes them, or they belong to
 * a shortcut of the browser. A key that is held down counts once.
 */
export function onTypedKey(listener: (key: string) => void): () => void {
  function onKeyDown({ key, ctrlKey, metaKey, altKey, repeat }: KeyboardEvent) {
    if (closers.length === 0 && !ctrlKey && !metaKey && !altKey && !repeat) listener(key)
  }
  // React Native's text fields stop the event before it reaches the document.
  document.addEventListener('keydown', onKeyDown)
  return () => document.removeEventListener('keydown', onKeyDown)
}
