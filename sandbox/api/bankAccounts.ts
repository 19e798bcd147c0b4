/*
 * Keeps a list of bank accounts on the customer's account record and serves it through two
 * endpoints. A request to link an account passes the body schema, the country lookup, the IBAN
 * check and the rule on names before `linkBankAccount` stores anything, so a refused request
 * leaves the list as it was. `linkBankAccount` does none of these checks itself: a caller must
 * pass an IBAN that is already checked and has no spaces. The list is read by one relation at a
 * time.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { number, object } from 'yup'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, notFound, queryOf, Refusal } from '../core/responses'
import { countries } from '../core/countries'
import { oneOf, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import type { Account, BankAccount } from '../core/state'

/** The currencies of countries without the euro. */
const CURRENCIES: Record<string, string> = {
  CH: 'CHF',
  CZ: 'CZK',
  DK: 'DKK',
  GB: 'GBP',
  HU: 'HUF',
  IS: 'ISK',
  LI: 'CHF',
  NO: 'NOK',
  PL: 'PLN',
  RO: 'RON',
  SE: 'SEK',
}

/** Banks by the first four letters of their BIC. Accounts at other banks have no bank name. */
const BANKS: Record<string, string> = { ABNA: 'ABN AMRO', CGDI: 'Caixa Geral', DEUT: 'Deutsche Bank' }

/** Checks the IBAN's check digits: the rearranged number divided by 97 must leave 1. */
function isRealIban(iban: string) {
  // The first four characters move to the end and letters become two digits, A = 10 up to Z = 35.
  // An IBAN that starts with GB82 therefore ends in 161182.
  const digits = `${iban.slice(4)}${iban.slice(0, 4)}`.replace(/[A-Z]/g, letter =>
    String(letter.charCodeAt(0) - 55),
  )
  // The test for digits must come first, because `BigInt` throws on other text, such as a
  // lower-case letter that was not replaced. BigInt is needed because the number is too long for
  // exact arithmetic with `number`.
  return /^\d+$/.test(digits) && BigInt(digits) % 97n === 1n
}

interface Details {
  country: string
  iban: string
  bicSwiftCode: string
  /** Only if the account belongs to somebody else. */
  holder?: string
}

export function linkBankAccount(account: Account, { country, iban, bicSwiftCode, holder }: Details) {
  const relation: BankAccount['relation'] = holder ? 'CONTACT' : 'OWNER'
  // The same IBAN can be stored twice, once per relation. Linking it again with the same relation
  // returns the stored record, and a new BIC or holder name is ignored.
  const known = account.bankAccounts?.find(other => other.iban === iban && other.relation === relation)
  if (known) return known
  const { firstName, lastName } = account.kyc?.info ?? {}
  const linked: BankAccount = {
    id: randomUUID(),
    relation,
    fullName: holder ?? [firstName, lastName].filter(Boolean).join(' '),
    iban,
    bicSwiftCode,
    bankName: BANKS[bicSwiftCode.slice(0, 4)],
    country: { default_currency_short: CURRENCIES[country] ?? 'EUR' },
  }
  account.bankAccounts = [...(account.bankAccounts ?? []), linked]
  return linked
}

const countryId = () => number().integer()

/**
 * Without `default(undefined)`, yup would build an object for a missing address and then refuse
 * its empty required fields.
 */
const newAccount = object({
  countryId: countryId().required(),
  iban: shortText().required(),
  bicSwiftCode: shortText().required(),
  firstName: shortText(),
  lastName: shortText(),
  address: object({
    countryId: countryId().required(),
    postcode: shortText().required(),
    city: shortText().required(),
    street: shortText().required(),
    state: shortText().required(),
  }).default(undefined),
})

/** The bank accounts to which sales are paid out: the customer's own and those of other people. */
export function bankAccountsApi(sandbox: Sandbox) {
  const api = new Hono()

  api.get('/all', async c => {
    const account = accountOf(c, sandbox)
    const { relation } = await queryOf(c, object({ relation: oneOf('OWNER', 'CONTACT').required() }))
    return respond(
      c,
      (account.bankAccounts ?? []).filter(known => known.relation === relation),
    )
  })

  api.post('/link', async c => {
    const account = accountOf(c, sandbox)
    const { firstName, lastName, address, ...details } = await bodyOf(c, newAccount)
    const country = countries.find(({ id }) => id === details.countryId)
    if (!country) throw notFound('This country')
    // Spaces go before the check and the storage, so that the same IBAN typed in groups of four is
    // found as a duplicate.
    const iban = details.iban.replace(/\s/g, '')
    if (!isRealIban(iban)) throw new Refusal(400, 'The bank does not know this IBAN')
    // Either both are given, for somebody else's account, or neither, for the customer's own. An
    // empty first name counts as missing.
    if (!!firstName !== !!address) throw new Refusal(400, 'Name and address belong together')
    const holder = firstName && [firstName, lastName].filter(Boolean).join(' ')
    const { bicSwiftCode } = details
    return respond(c, linkBankAccount(account, { country: country.a2_code, iban, bicSwiftCode, holder }))
  })
  return api
}
