const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, letter => ENTITIES[letter]!)

/** A simple HTML page. `content` is HTML and is not escaped. */
export const page = (title: string, content: string) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0 auto; padding: 48px 24px; max-width: 560px; font: 17px/1.5 system-ui, sans-serif; color: #14171f }
  h1 { font-size: 28px; line-height: 1.2 }
  a { color: #2b5ff0 }
</style>
<h1>${escapeHtml(title)}</h1>
${content}
</html>`
