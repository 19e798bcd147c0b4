import { Hono } from 'hono'
import { object, string } from 'yup'
import { bodyOf } from '../core/responses'
import { email, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'

const row = object({
  fields: object({
    email: email(),
    app_version: shortText().defined(),
    device_os: shortText().required(),
    created_at: shortText().required(),
    feedback: string().required().max(20_000),
  })
    .noUnknown()
    .required(),
})

/** The table that stores the customers' feedback. `GET` lists it. */
export function feedbackTable({ log }: Sandbox) {
  const api = new Hono()
  const rows: { id: string; fields: object }[] = []

  api.post('/v0/:base/Feedback', async c => {
    if (c.req.header('Authorization') !== 'Bearer sandbox') return c.json({ error: 'NOT_AUTHORIZED' }, 401)
    const { fields } = await bodyOf(c, row)
    rows.push({ id: `rec${rows.length + 1}`, fields })
    log(`Feedback: ${fields.feedback}`)
    return c.json(rows.at(-1))
  })
  api.get('/', c => c.json(rows))
  return api
}
