import { randomUUID } from 'node:crypto'
import { Hono, type Context } from 'hono'
import { object, string } from 'yup'
import {
  accountOf,
  addAccount,
  checkPin,
  deviceOf,
  findAccount,
  normalizeEmail,
  setPin,
} from '../core/accounts'
import { respond, bodyOf, done, Refusal } from '../core/responses'
import { email, oneOf, otpCode, phone, pin, token } from '../core/fields'
import { addGrant, sendCodeByMail, sendCodeBySms, takeGrant } from '../core/messages'
import type { Sandbox } from '../core/sandbox'
import { demandSecondFactor } from '../core/secondFactor'
import type { Account } from '../core/state'
import { readToken } from '../core/tokens'
import { openSession } from './sessions'

const wrongCode = () => new Refusal(401, 'This code is wrong or has expired', { code: 'wrongCode' })
const codeNeeded = () => new Refusal(401, 'Please enter the code that we sent you', { code: 'codeNeeded' })
const accountExists = () =>
  new Refusal(409, 'This e-mail has an account already. Please log in', { code: 'conflict' })

export function authApi(sandbox: Sandbox) {
  const api = new Hono()
  api.route('/', signUpApi(sandbox))
  api.route('/', pinApi(sandbox))
  api.route('/', socialApi(sandbox))

  api.post('/v1/login', async c => {
    const body = await bodyOf(
      c,
      object({
        email: email().required(),
        pin: pin().required(),
        otpChannel: oneOf('EMAIL', 'SMS', 'OAUTH'),
        otpCode: otpCode(),
        otpToken: token(),
      }),
    )
    const account = checkPin(sandbox, findAccount(sandbox, body.email), body.pin)
    if (body.otpChannel) checkSentCode(c, sandbox, account, { ...body, otpChannel: body.otpChannel })
    else if (!isTrusted(account, deviceOf(c))) {
      sendLoginCode(c, sandbox, account, 'EMAIL')
      throw codeNeeded()
    }
    trust(account, deviceOf(c))
    return respond(c, openSession(sandbox, account))
  })

  // The app sends no access token here, so the sandbox can't tell which session to end.
  api.post('/logout', c => done(c))
  return api
}

const isTrusted = (account: Account, device: string) =>
  account.trustsNextDevice || account.devices.includes(device)

function trust(account: Account, device: string) {
  account.trustsNextDevice = false
  if (!account.devices.includes(device)) account.devices.push(device)
}

function sendLoginCode(c: Context, sandbox: Sandbox, account: Account, channel: 'EMAIL' | 'SMS') {
  const grant = { purpose: 'login', email: account.email } as const
  if (channel === 'EMAIL') return sendCodeByMail(c, sandbox, 'Log in on a new device', grant)
  if (!account.phoneNumber) throw new Refusal(400, 'This account has no phone number')
  sendCodeBySms(c, sandbox, account.phoneNumber, grant)
}

interface SentCode {
  otpChannel: 'EMAIL' | 'SMS' | 'OAUTH'
  otpCode?: string
  otpToken?: string
}

/** A request with a channel but no code asks the sandbox to send one. */
function checkSentCode(c: Context, sandbox: Sandbox, account: Account, sent: SentCode) {
  const { otpChannel, otpCode: code, otpToken } = sent
  if (!code && !otpToken && otpChannel !== 'OAUTH') {
    sendLoginCode(c, sandbox, account, otpChannel)
    throw codeNeeded()
  }
  const isSocial = otpChannel === 'OAUTH'
  const purpose = isSocial ? 'social-login' : 'login'
  const isRight =
    (code || otpToken) && takeGrant(sandbox, { purpose, email: account.email, code, token: otpToken })
  if (isRight) return
  throw isSocial ? new Refusal(401, 'This sign-in has expired', { code: 'codeNeeded' }) : wrongCode()
}

/** The steps of a sign-up: e-mail address, phone number, PIN. */
function signUpApi(sandbox: Sandbox) {
  const api = new Hono()

  api.post('/register', async c => {
    const body = await bodyOf(c, object({ email: email().required() }))
    demandCaptcha(c)
    const known = findAccount(sandbox, body.email)
    if (known?.pinHash) throw accountExists()
    const account = known ?? addAccount(sandbox, body.email)
    account.signUpToken = randomUUID()
    sendSignUpCode(c, sandbox, account)
    return respond(c, { token: account.signUpToken, pinOtp: '' })
  })

  // Takes the code from the mail together with the sign-up's token, or only the token from the mail's link.
  api.post('/verify/email', async c => {
    const body = await bodyOf(c, object({ email: email(), otpCode: otpCode(), token: token().required() }))
    const address = body.email && normalizeEmail(body.email)
    const account = address ? findAccount(sandbox, address) : undefined
    if (body.otpCode && (!account || account.signUpToken !== body.token)) throw wrongCode()
    const sent = takeGrant(sandbox, {
      purpose: 'sign-up',
      email: address,
      ...(body.otpCode ? { code: body.otpCode } : { token: body.token }),
    })
    const verified = sent && findAccount(sandbox, sent.email)
    if (!verified) throw wrongCode()
    verified.isEmailVerified = true
    return respond(c, { email: verified.email })
  })

  api.post('/register/phone', async c => {
    const body = await bodyOf(c, object({ email: email().required(), phone: phone().required() }))
    const account = findAccount(sandbox, body.email)
    if (!account?.isEmailVerified) throw new Refusal(400, 'Please confirm your e-mail first')
    if (account.pinHash && account.phoneNumber) throw accountExists()
    const isTaken = sandbox.state.accounts.some(
      other => other !== account && other.phoneNumber === body.phone,
    )
    if (isTaken) throw new Refusal(409, 'This phone number belongs to another account')
    sendCodeBySms(c, sandbox, body.phone, { purpose: 'phone', email: account.email, phone: body.phone })
    return respond(c, { otpCode: '' })
  })

  api.post('/verify/phone', async c => {
    const body = await bodyOf(
      c,
      object({ email: email().required(), phone: phone().required(), otpCode: otpCode().required() }),
    )
    const address = normalizeEmail(body.email)
    const account = findAccount(sandbox, address)
    const sent = { purpose: 'phone', email: address, phone: body.phone, code: body.otpCode } as const
    if (!account || !takeGrant(sandbox, sent)) throw wrongCode()
    account.phoneNumber = body.phone
    return respond(c, { token: addGrant(sandbox, { purpose: 'first-pin', email: address }).token })
  })
  return api
}

const sendSignUpCode = (c: Context, sandbox: Sandbox, { email: address }: Account) =>
  sendCodeByMail(c, sandbox, 'Confirm your e-mail', { purpose: 'sign-up', email: address })

function demandCaptcha(c: Context) {
  if (!c.req.header('X-Recaptcha-Token')) throw new Refusal(400, 'Please show that you are not a robot')
}

function pinApi(sandbox: Sandbox) {
  const api = new Hono()

  // The "Resend code" button of a sign-up calls this too. The response is always the same, so that it does not reveal
  // whether an account exists.
  api.post('/pin/reset', async c => {
    const body = await bodyOf(c, object({ email: email().required() }))
    const account = findAccount(sandbox, body.email)
    if (account?.pinHash) {
      const grant = { purpose: 'pin-reset', email: account.email, device: deviceOf(c) } as const
      sendCodeByMail(c, sandbox, 'Reset your PIN', grant)
    } else if (account) {
      sendSignUpCode(c, sandbox, account)
    }
    return done(c)
  })

  api.post('/pin/set', async c => {
    const body = await bodyOf(c, object({ pinCode: pin().required(), token: token(), otpCode: otpCode() }))
    const device = deviceOf(c)
    const first = body.token && takeGrant(sandbox, { purpose: 'first-pin', token: body.token })
    const reset = body.otpCode
      ? takeGrant(sandbox, { purpose: 'pin-reset', code: body.otpCode, device })
      : body.token && takeGrant(sandbox, { purpose: 'pin-reset', token: body.token })
    const grant = first || reset
    const account = grant && findAccount(sandbox, grant.email)
    if (!account || (first && account.pinHash)) throw wrongCode()
    setPin(sandbox, account, body.pinCode)
    // After a PIN reset every device has to log in again with a code.
    account.sessions = []
    account.trustsNextDevice = false
    account.devices = first ? [device] : []
    return done(c)
  })

  api.post('/pin/change', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(c, object({ oldPin: pin().required(), newPin: pin().required() }))
    checkPin(sandbox, account, body.oldPin)
    demandSecondFactor(c, sandbox, account)
    setPin(sandbox, account, body.newPin)
    return done(c)
  })
  return api
}

const socialToken = object({ idToken: string().required().max(4096) })

/** Sign-in with the stand-ins for Google and Apple. `register` and `login` do the same. */
function socialApi(sandbox: Sandbox) {
  const api = new Hono()

  const signIn = async (c: Context, use: 'google' | 'apple') => {
    const { idToken } = await bodyOf(c, socialToken)
    const address = readToken(idToken, use, sandbox.state.secret, sandbox.now())
    if (!address) throw new Refusal(401, 'This sign-in has expired', { code: 'signedOut' })
    const known = findAccount(sandbox, address)
    const account = known ?? addAccount(sandbox, address)
    account.isEmailVerified = true
    return respond(c, {
      userCreated: !known,
      email: account.email,
      otpToken: addGrant(sandbox, { purpose: 'social-login', email: account.email }).token,
    })
  }
  for (const action of ['register', 'login']) {
    api.post(`/${action}/oauth2/google`, c => signIn(c, 'google'))
    api.post(`/${action}/oauth2/apple`, c => signIn(c, 'apple'))
  }
  return api
}
