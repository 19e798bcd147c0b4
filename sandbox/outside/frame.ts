/** In a lower window the outer page scrolls. It is the height of a small phone, below which screens lose their buttons. */
const MIN_HEIGHT = 667

const style = `
  body { margin: 0; min-height: 100vh; display: grid; place-items: center;
    background: linear-gradient(140deg, #eef3ff, #dfe7fb) }
  iframe { width: 390px; height: clamp(${MIN_HEIGHT}px, 100vh - 48px, 844px); border: 12px solid #14171f; border-radius: 52px;
    background: white; box-shadow: 0 30px 80px rgb(20 40 90 / 28%) }`

/**
 * All sizes of the app follow the width of its window. On a desktop it is therefore shown in a frame of a phone's
 * size: this script, the first thing in the page, writes a frame with the same address and makes plain text of
 * everything after it. "frame=0" in the address leaves the window to the app. A phone tells its true width only
 * once the page has said that it fits, which is later: until then its screen counts. The frame gets the focus, so that
 * the app hears the keyboard, and a click beside it does not take the focus away.
 */
const script = `
if (window === top && Math.min(innerWidth, screen.width) > 600 && !/[?&]frame=0(&|$)/.test(location.search)) {
  const address = location.href.replaceAll('&', '&amp;').replaceAll('"', '&quot;')
  document.write('<title>Zorvi</title><style>${style.replaceAll('\n', '')}</style><body onmousedown="return false">' +
    '<iframe title="Zorvi" allow="clipboard-read; clipboard-write" onload="this.contentWindow.focus()" src="' + address +
    '"></iframe><plaintext hidden>')
}`

export const withFrame = (html: string) =>
  html.replace(/<head[^>]*>/, head => `${head}<script>${script}</script>`)
