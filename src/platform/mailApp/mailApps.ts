export interface MailApp {
  name: string
  /**
   * Opens the app as the user left it. `app.config.js` must list the scheme, otherwise iOS never reports the app as
   * installed.
   */
  address: string
}

export const MAIL_APPS: readonly MailApp[] = [
  { name: 'Mail', address: 'message://' },
  { name: 'Gmail', address: 'googlegmail://' },
  { name: 'Outlook', address: 'ms-outlook://' },
  { name: 'Yahoo Mail', address: 'ymail://' },
  { name: 'Proton Mail', address: 'protonmail://' },
  { name: 'Spark', address: 'readdle-spark://' },
  { name: 'Airmail', address: 'airmail://' },
  { name: 'Fastmail', address: 'fastmail://' },
]
