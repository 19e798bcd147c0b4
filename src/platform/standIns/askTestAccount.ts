import { askDialog } from '@/platform/dialogs'

/** Stands in for the window in which a provider asks the user to sign in. Rejects when the user cancels. */
export async function askTestAccount(provider: string, problem?: string): Promise<string> {
  const answer = await askDialog({
    title: `${provider} test account`,
    message: problem ?? `This is not ${provider}. Any e-mail address signs in here.`,
    fields: [{ name: 'email', label: 'E-mail' }],
    buttons: [
      { key: 'cancel', text: 'Cancel', style: 'cancel' },
      { key: 'continue', text: 'Continue' },
    ],
  })
  if (answer?.button !== 'continue') throw new Error(`${provider} sign-in was cancelled`)
  const email = (answer.values.email ?? '').trim()
  return /^\S+@\S+$/.test(email) ? email : askTestAccount(provider, 'Please enter an e-mail address.')
}
