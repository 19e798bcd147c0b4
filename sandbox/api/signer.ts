import { Hono, type Context } from 'hono'
import { boolean, object, string } from 'yup'
import { addressInBackup, encryptShare } from '@/platform/mpcWallet/backupCipher'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done, notFound, Refusal } from '../core/responses'
import { shortText } from '../core/fields'
import { send } from '../core/messages'
import type { Sandbox } from '../core/sandbox'
import { writeToken } from '../core/tokens'

/** The customer's signer at the wallet service, and the backup of its key. */
export function signerApi(sandbox: Sandbox) {
  const api = new Hono()

  const mailPassword = (c: Context, to: string, password: string) => {
    const subject = 'Your wallet backup password'
    send(c, sandbox, { to, channel: 'EMAIL', subject, text: `${subject}: ${password}` })
  }

  api.post('/get-or-create-signer', c => {
    const { id, signer } = accountOf(c, sandbox)
    return respond(c, {
      clientSessionToken: writeToken({ use: 'wallet-client', sub: id }, sandbox.state.secret),
      status: signer.backup ? 'BACKED_UP' : 'CREATED',
    })
  })

  api.post('/shares-stored', async c => {
    const { email, signer } = accountOf(c, sandbox)
    const backup = await bodyOf(
      c,
      object({
        password: shortText().required(),
        cipherText: string().required().max(10_000),
        backupMethod: shortText().required(),
      }),
    )
    // The backup must belong to the wallet's current key. If two devices have each made a key, or the first key was
    // lost and replaced, a backup of the other key would be useless.
    if (addressInBackup(backup.cipherText) !== signer.address) {
      throw new Refusal(409, 'The wallet belongs to another key', { code: 'conflict' })
    }
    signer.backup = backup
    mailPassword(c, email, backup.password)
    return done(c)
  })

  api.post('/user-backup', async c => {
    const { signer } = accountOf(c, sandbox)
    const { backupMethod } = await bodyOf(c, object({ backupMethod: shortText().required() }))
    if (signer.backup?.backupMethod !== backupMethod) throw notFound('Your wallet backup')
    if (signer.madeHere) {
      signer.backup.cipherText ??= encryptShare(signer.madeHere.privateKey, signer.backup.password)
    }
    return respond(c, { cipherText: signer.backup.cipherText })
  })

  api.get('/user-backup-password-status', c => respond(c, accountOf(c, sandbox).signer.passwordPlaces))

  // The app can add a place where the password is stored, but never remove one.
  api.post('/user-backup-password-stored', async c => {
    const { passwordPlaces } = accountOf(c, sandbox).signer
    const place = boolean().isTrue()
    const added = await bodyOf(
      c,
      object({
        passwordStoredInICloud: place,
        passwordStoredInGoogleCloud: place,
        passwordInEmailConfirmed: place,
      }).noUnknown(),
    )
    Object.assign(passwordPlaces, added)
    return respond(c, passwordPlaces)
  })

  api.post('/resend-backup-password-by-mail', async c => {
    const { email } = accountOf(c, sandbox)
    const { password } = await bodyOf(c, object({ password: shortText().required() }))
    mailPassword(c, email, password)
    return done(c)
  })
  return api
}
