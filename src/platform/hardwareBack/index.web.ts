type Handler = () => boolean

/** How long the browser may take to leave the page. */
const LEAVING = 300

const handlers: Handler[] = []
let isListening = false

/**
 * One entry of the page's history lies ahead of the page itself: "back" uses it up, which the app hears, and it is
 * laid anew.
 */
function listen() {
  isListening = true
  history.pushState(null, '')
  addEventListener('popstate', onPopState, { once: true })
}

function onPopState() {
  const isHandled = handlers.toReversed().some(handler => handler())
  if (isHandled) return listen()
  history.back()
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
