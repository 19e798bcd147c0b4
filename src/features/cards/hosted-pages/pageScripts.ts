/** What the scripts tell the app. */
export const PAGE_MESSAGES = {
  codeFieldShown: 'OTP_COMPONENT_SHOWED',
  codeMissing: 'OTP_COMPONENT_VISIBLE',
  passwordSet: 'TRIGGER_PASSWORD_SET_SUCCESS',
  chipActivated: 'TRIGGER_CHIP_ACTIVATION_SUCCESS',
  pinReset: 'TRIGGER_RESET_CARD_PIN_SUCCESS',
} as const

type PageMessage = (typeof PAGE_MESSAGES)[keyof typeof PAGE_MESSAGES]

const CODE_FIELD = 'wl-ui-one-time-password'
const SUCCESS_NOTE = 'wl-ui-alert.wl-alert-info'
const SUBMIT_BUTTON = 'button.wl-button.wl-button-primary[type="primary"]'

const LOOK_EVERY = 250

const post = (message: PageMessage) => `window.ReactNativeWebView.postMessage('${message}');`

/** Looks for an element until it is there, and tells of it once. */
const lookFor = (check: string, selector: string, message: PageMessage) => `
  function ${check}() {
    if (document.querySelector('${selector}')) ${post(message)}
    else setTimeout(${check}, ${LOOK_EVERY});
  }
  ${check}();`

/**
 * Watches a page of the card provider for the field of its one-time code, and for the note with which it ends. The
 * scripts are texts, since phones keep no source of the app's functions.
 */
export const watchScript = (successMessage: PageMessage) => `(function () {
  ${lookFor('checkIfOtpComponentVisible', CODE_FIELD, PAGE_MESSAGES.codeFieldShown)}
  ${lookFor('checkForSuccessMessage', SUCCESS_NOTE, successMessage)}
})();
true;`

/** Presses the page's own button, which comes only after the code. */
export const SUBMIT_SCRIPT = `(function () {
  var button = document.querySelector('${SUBMIT_BUTTON}');
  if (button) button.click();
  else if (document.querySelector('${CODE_FIELD}')) ${post(PAGE_MESSAGES.codeMissing)}
})();
true;`
