export interface MailApp {
  name: string
  /** Opens the app where it was left. `app.config.js` has to list the scheme, or iOS will not tell of it. */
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
