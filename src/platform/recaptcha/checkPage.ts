const escapeAttribute = (text: string) => text.replace(/[&"<>]/g, letter => `&#${letter.charCodeAt(0)};`)

/**
 * The page that runs the check in a web view. The key and the action are in data attributes, because a text within the
 * script could run as code.
 */
export const checkPage = (siteKey: string, action: string): string => `<!doctype html>
<html>
  <body data-site-key="${escapeAttribute(siteKey)}" data-action="${escapeAttribute(action)}">
    <script>
      const { siteKey, action } = document.body.dataset
      const script = document.createElement('script')
      script.src = 'https://www.google.com/recaptcha/api.js?render=' + encodeURIComponent(siteKey)
      script.onload = () =>
        grecaptcha.ready(() =>
          grecaptcha
            .execute(siteKey, { action })
            .then(token => window.ReactNativeWebView.postMessage(token)),
        )
      document.body.append(script)
    </script>
  </body>
</html>`
