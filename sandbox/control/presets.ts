import { randomInt, randomUUID } from 'node:crypto'
import { BACKUP_METHODS } from '@/platform/mpcWallet/contract'
import { addressOf, createPrivateKey } from '@/platform/mpcWallet/evmKey'
import { DAY } from '@/services/time'
import { ETHER, EURA, TEST_TOKEN, USDA, USDC } from '../api/assets'
import { linkBankAccount } from '../api/bankAccounts'
import { newCard } from '../api/cardRecords'
import { startCheck, submitCheck } from '../api/kycCheck'
import { linkWallet } from '../api/linkedWallets'
import { BTC } from '../api/market'
import { POOLS, stakeId } from '../api/pools'
import { addAccount, setPin } from '../core/accounts'
import type { Sandbox } from '../core/sandbox'
import type { Account, Card, Friend } from '../core/state'
import { addHistory } from './history'

export const PRESETS = ['new', 'verified', 'complete', 'recovery'] as const
export type Preset = (typeof PRESETS)[number]

export const PRESET_PIN = '258000'

/** How an account can differ from its preset. */
export const PRESET_CHANGES = [
  'no-money',
  'no-dollars',
  'only-usda',
  'no-wallet',
  'no-card',
  'no-phone',
  'no-gender',
  'address-only',
  'in-review',
  'refused',
  'waitlist',
] as const

export interface PresetOptions {
  but?: (typeof PRESET_CHANGES)[number][]
  /** The number of transactions. */
  history?: number
}

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
const PASSWORD_LENGTH = 22

const PERSON = {
  firstName: 'Maria',
  lastName: 'Silva',
  dob: '1990-05-17',
  country: 'PRT',
  nationality: 'PRT',
  addresses: [
    { country: 'PRT', postCode: '1100-148', town: 'Lisboa', street: 'Rua Augusta 24', state: 'Lisboa' },
  ],
}

const CARD_ANSWERS = { placeOfBirth: 'Portugal', tin: '123456789', gender: 'F' as const }

/** One friend for each number of steps. */
const FRIENDS: Friend[] = [
  { name: 'Mia Kask', phone: '+3725550101', email: 'mia.kask@example.com', stepsDone: 3 },
  { name: 'Jonas Weber', phone: '+4915550102', email: 'jonas.weber@example.com', stepsDone: 2 },
  { phone: '+351915550103', email: 'rui.p@example.com', stepsDone: 1 },
  { name: 'Chloé Martin', phone: '+33655550104', email: 'chloe.martin@example.com', stepsDone: 0 },
]

/** Makes an account in a given state, for a test or for a person who tries the app. */
export function createPreset(
  sandbox: Sandbox,
  preset: Preset,
  email: string,
  { but = [], history }: PresetOptions = {},
): Account {
  const now = sandbox.now()
  const account = addAccount(sandbox, email)
  account.isEmailVerified = true
  if (!but.includes('no-phone')) account.phoneNumber = `+35191${randomInt(1_000_000, 9_999_999)}`
  account.trustsNextDevice = true
  if (but.includes('waitlist')) account.status = 'USER_STATUS_WAITLIST'
  setPin(sandbox, account, PRESET_PIN)
  if (preset === 'new') return account

  if (preset === 'verified') startCheck(account, 'tier-2', PERSON, now)
  else startCheck(account, 'tier-5', { ...PERSON, ...CARD_ANSWERS }, now)
  submitCheck(account, now - DAY)
  if (but.includes('no-gender')) delete account.kyc!.info.gender
  if (but.includes('address-only')) account.kyc!.editable = ['ADDRESS']
  if (but.includes('in-review')) account.kyc!.stays = 'IN_REVIEW'
  if (but.includes('refused')) account.kyc!.stays = 'FAILED'
  if (preset === 'verified' || but.includes('no-wallet')) return account

  addWallet(sandbox, account, preset === 'recovery')
  if (!but.includes('no-money')) addMoney(account, now, but)
  if (!but.includes('no-card')) account.cards = ownCards(now)
  account.friends = FRIENDS
  linkWallet(account, 'MetaMask Wallet', '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', now - 90 * DAY)
  linkWallet(account, 'UNKNOWN', '0xfB6916095ca1df60bB79Ce92cE3Ea74c37c5d359', now - 30 * DAY)
  linkBankAccount(account, { country: 'PT', iban: 'PT34003506511234567890192', bicSwiftCode: 'CGDIPTPLXXX' })
  linkBankAccount(account, {
    country: 'DE',
    iban: 'DE75512108001245126199',
    bicSwiftCode: 'DEUTDEFFXXX',
    holder: 'Jonas Weber',
  })
  addHistory(account, now, history)
  return account
}

/** Adds a wallet with its key, address and backup, and puts the backup's password into the cloud drive. */
function addWallet({ state, now }: Sandbox, account: Account, isHandedOver: boolean) {
  const privateKey = createPrivateKey()
  const password = Array.from({ length: PASSWORD_LENGTH }, () => LETTERS[randomInt(LETTERS.length)]).join('')
  account.signer = {
    address: addressOf(privateKey),
    backup: { password, backupMethod: BACKUP_METHODS.password },
    passwordPlaces: {
      passwordStoredInICloud: true,
      passwordStoredInGoogleCloud: true,
      // Not done yet, so that the home page shows its reminder.
      passwordInEmailConfirmed: isHandedOver,
    },
    madeHere: { privateKey, isHandedOver },
  }
  state.cloudFiles[account.email] = {
    [`/${account.id}-zorvi-wallet-backups/backed-up-password.json`]: JSON.stringify(password),
  }
  account.wallet = {
    id: randomUUID(),
    walletId: randomUUID(),
    chainId: 42161,
    deployedAt: now() - DAY,
    cardSigner: 'INSTALLED',
  }
  account.autobuy = { assetId: EURA.id, walletId: account.wallet.walletId }
}

/** Adds money to the wallet, to savings and to trading positions. */
function addMoney(account: Account, now: number, but: PresetOptions['but'] = []) {
  const euros = { assetId: EURA.id, amount: '2480.5', from: 0 }
  const dollars = { assetId: USDC.id, amount: '1250.75', from: 0 }
  const stake = (index: number, amount: string, days: number) => {
    const { id, rate } = POOLS[index]!
    return { assetId: stakeId(id), amount, growth: rate, from: now - days * DAY }
  }
  account.ledger = [
    ...(but.includes('only-usda')
      ? [{ ...dollars, assetId: USDA.id }]
      : but.includes('no-dollars')
        ? [euros]
        : [euros, dollars]),
    { assetId: ETHER.id, amount: '0.8', cost: '2214', from: 0 },
    stake(0, '150', 200),
    stake(2, '0.12', 80),
    { assetId: BTC.id, amount: '0.0025', cost: '151.4', from: 0 },
    { assetId: TEST_TOKEN.id, amount: '1000', from: 0 },
  ]
}

/** A virtual card that is in use, and a plastic one that was sent. */
function ownCards(now: number): Card[] {
  const [home] = PERSON.addresses
  const { street, town: city, state, postCode: postcode, country } = home!
  const used = { status: 'ACTIVE', maskedPan: '4242', isStaticPasswordSet: true } as const
  return [
    newCard('VIRTUAL', { ...used, colour: '#5A8BFF#6A3DF0' }),
    newCard('PLASTIC', {
      status: 'INACTIVE',
      colour: '#1A1A1A#4D4D4D',
      maskedPan: '8731',
      shippingDetails: { status: 'IN_PROGRESS', address: { street, city, state, postcode, country } },
      deliveredAt: now + 7 * DAY,
    }),
  ]
}
