import { Hono } from 'hono'
import { object, string, type InferType } from 'yup'
import type { KycEditableSection } from '@/features/customer/identity/kycModel'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, Refusal } from '../core/responses'
import { oneOf, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { tokenAsset } from './assets'
import { BUYABLE } from './market'
import { editInfo, kycRecord } from './kycCheck'

const address = object({
  street: shortText(),
  subStreet: shortText(),
  state: shortText(),
  postCode: shortText(),
  country: shortText(),
  town: shortText(),
})

/** The app edits one section at a time, so every field is optional. */
const edit = object({
  dob: string().matches(/^\d{4}-\d{2}-\d{2}$/),
  gender: oneOf('M', 'F'),
  tin: shortText(),
  placeOfBirth: shortText(),
  nationality: string().length(3),
  firstName: shortText(),
  lastName: shortText(),
  address: address.optional().default(undefined),
}).noUnknown()

type Section = keyof InferType<typeof edit>

const GROUPS: Record<Section, KycEditableSection> = {
  firstName: 'PERSONAL_DETAILS',
  lastName: 'PERSONAL_DETAILS',
  dob: 'PERSONAL_DETAILS',
  nationality: 'PERSONAL_DETAILS',
  address: 'ADDRESS',
  gender: 'TAX',
  placeOfBirth: 'TAX',
  tin: 'TAX',
}

/** A coin that can be bought for a linked wallet, or a token of the customer's own wallet. */
const buyable = (id: string) => BUYABLE.find(asset => asset.id === id) ?? tokenAsset(id)

/** The recurring buy: which asset an arriving bank transfer buys, and which wallet receives it. */
function autobuyOf({ autobuy, wallet, signer, linkedWallets }: Account) {
  if (!autobuy) return null
  const asset = buyable(autobuy.assetId)
  const hasBeenChanged = !!autobuy.hasBeenChanged
  const linked = linkedWallets.find(({ id }) => id === autobuy.walletId)
  if (linked) return { hasBeenChanged, asset, wallet: linked }
  const isOwn = autobuy.walletId === wallet?.walletId
  return {
    hasBeenChanged,
    asset,
    wallet: {
      id: autobuy.walletId,
      address: isOwn ? signer.address : '',
      walletName: isOwn ? 'Zorvi Wallet' : '',
      walletTypeLogoUrl: '/bucket/app-icons/logos/zorvi_logo.png',
      chainId: wallet?.chainId,
      chainType: 'EVM',
    },
  }
}

export function userApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/user', c => {
    const { id, email, phoneNumber, status } = accountOf(c, sandbox)
    return respond(c, { id, email, phoneNumber, status })
  })

  api.post('/user/edit', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(c, edit)
    const editable = account.kyc?.editable
    if (editable && (Object.keys(body) as Section[]).some(field => !editable.includes(GROUPS[field]))) {
      throw new Refusal(403, 'This can no longer be changed')
    }
    const { address: newAddress, ...fields } = body
    editInfo(account, { ...fields, ...(newAddress && { addresses: [newAddress] }) })
    return respond(c, kycRecord(account, sandbox.now()))
  })

  api.get('/profile', c => {
    accountOf(c, sandbox)
    return respond(c, {})
  })

  api.get('/user/autobuyconfig/self', c => respond(c, autobuyOf(accountOf(c, sandbox))))

  api.post('/user/autobuyconfig/update', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(
      c,
      object({ assetId: shortText().required(), walletId: shortText().required() }),
    )
    const isLinked = account.linkedWallets.some(({ id }) => id === body.walletId)
    if (!isLinked && body.walletId !== account.wallet?.walletId) throw notFound('This wallet')
    account.autobuy = { assetId: buyable(body.assetId).id, walletId: body.walletId, hasBeenChanged: true }
    return respond(c, autobuyOf(account))
  })

  api.get('/feature-flag/get', c => respond(c, accountOf(c, sandbox).flags))

  const pushToken = object({ token: string().required().max(4096) })

  api.post('/fcm/register-or-update-token', async c => {
    const account = accountOf(c, sandbox)
    const { token } = await bodyOf(c, pushToken)
    account.pushTokens = [...account.pushTokens.filter(known => known !== token), token]
    return respond(c, { registered: true })
  })

  api.post('/fcm/delete-token', async c => {
    const account = accountOf(c, sandbox)
    const { token } = await bodyOf(c, pushToken)
    account.pushTokens = account.pushTokens.filter(known => known !== token)
    return respond(c, { deleted: true })
  })
  return api
}
