/**
 * The height of a small phone. Screens lose their buttons below this height, so in a lower window the outer page
 * scrolls.
 */
const MIN_HEIGHT = 667

/**
 * The border lies on top of the app and covers its corners and its outermost pixel. Next to it, white layers below a
 * dark page would shine through: along the corners, and at a zoom of 125% along the sides too.
 */
const style = `
  body { margin: 0; min-height: 100vh; display: grid; place-items: center;
    background: linear-gradient(140deg, #eef3ff, #dfe7fb) }
  main { position: relative; padding: 12px; border-radius: 52px; background: #14171f;
    box-shadow: 0 30px 80px rgb(20 40 90 / 28%) }
  main::after { content: ""; position: absolute; inset: 0; border: 13px solid #14171f; border-radius: 52px;
    pointer-events: none }
  iframe { display: block; width: 390px; height: clamp(${MIN_HEIGHT}px, 100vh - 48px, 844px); border: 0;
    border-radius: 30px }`

/**
 * All sizes in the app depend on the width of its window, so on a desktop the app is shown in a frame of a phone's
 * size. This script is the first thing in the page. It writes a frame with the same address, and turns the rest of
 * the page into plain text, so that the app starts only inside the frame. With "frame=0" in the address the app fills
 * the window. A phone reports its real `innerWidth` only after it has read the viewport tag, which comes later in the
 * page. That is why the script checks `screen.width` too. The frame gets the focus, so that the app receives the
 * keyboard, and a click beside the frame does not take the focus away.
 */
const script = `
if (window === top && Math.min(innerWidth, screen.width) > 600 && !/[?&]frame=0(&|$)/.test(location.search)) {
  const address = location.href.replaceAll('&', '&amp;').replaceAll('"', '&quot;')
  document.write('<title>Zorvi</title><style>${style.replaceAll('\n', '')}</style><body onmousedown="return false">' +
    '<main><iframe title="Zorvi" allow="clipboard-read; clipboard-write" onload="this.contentWindow.focus()" src="' + address +
    '"></iframe></main><plaintext hidden>')
}`

export const withFrame = (html: string) =>
  html.replace(/<head[^>]*>/, head => `${head}<script>${script}</script>`)
