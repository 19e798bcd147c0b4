/** The messages that the scripts in the page send to the app. */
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

const POLL_INTERVAL = 250

const post = (message: PageMessage) => `window.ReactNativeWebView.postMessage('${message}');`

/** Polls for an element until it is there, and reports it once. */
const waitForElement = (check: string, selector: string, message: PageMessage) => `
  function ${check}() {
    if (document.querySelector('${selector}')) ${post(message)}
    else setTimeout(${check}, ${POLL_INTERVAL});
  }
  ${check}();`

/**
 * Watches a page of the card provider for the field of its one-time code, and for the note that it shows at the end.
 * The scripts are strings, because a phone's engine does not keep the source code of functions.
 */
export const watchScript = (successMessage: PageMessage) => `(function () {
  ${waitForElement('checkIfOtpComponentVisible', CODE_FIELD, PAGE_MESSAGES.codeFieldShown)}
  ${waitForElement('checkForSuccessMessage', SUCCESS_NOTE, successMessage)}
})();
true;`

/** Presses the submit button of the page's form, which appears only after the code. */
export const SUBMIT_SCRIPT = `(function () {
  var button = document.querySelector('${SUBMIT_BUTTON}');
  if (button) button.click();
  else if (document.querySelector('${CODE_FIELD}')) ${post(PAGE_MESSAGES.codeMissing)}
})();
true;`
