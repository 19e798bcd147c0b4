import { settings } from '@/platform/settings'

const TIMEOUT = 60_000

/** Adds a row to the table in which the company reads customers' feedback. The client library is loaded only here. */
export async function addFeedback(fields: Record<string, string | undefined>): Promise<void> {
  const {
    AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_TOKEN: apiKey,
    AIRTABLE_ZORVI_APP_USERS_FEEDBACK_BASE_ID: base,
    FEEDBACK_ADDRESS: endpointUrl,
  } = settings
  if (!apiKey || !base) throw new Error('This build has no table for feedback')
  const { default: Airtable } = await import('airtable')
  const client = new Airtable({
    apiKey,
    requestTimeout: TIMEOUT,
    ...(endpointUrl && { endpointUrl }),
  })
  await client.base(base)('Feedback').create(fields)
}
