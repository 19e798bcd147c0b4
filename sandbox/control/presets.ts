import { randomInt, randomUUID } from 'node:crypto'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { BACKUP_METHODS } from '@/platform/mpcWallet/contract'
import { addressOf, createPrivateKey } from '@/platform/mpcWallet/evmKey'
import { EUR, EURA, USD, USDC } from '../api/assets'
import { startCheck, submitCheck } from '../api/kycCheck'
import { addTransaction } from '../api/transactions'
import { newHash } from '../api/operations'
import { addAccount, setPin } from '../core/accounts'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'

export const PRESETS = ['new', 'verified', 'complete', 'recovery'] as const
export type Preset = (typeof PRESETS)[number]

export const PRESET_PIN = '258000'

const HOUR = 3_600_000
const DAY = 24 * HOUR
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

/** Makes an account that stands where a test or a curious person needs it. */
export function createPreset(sandbox: Sandbox, preset: Preset, email: string): Account {
  const { now } = sandbox
  const account = addAccount(sandbox, email)
  account.isEmailVerified = true
  account.phoneNumber = `+35191${randomInt(1_000_000, 9_999_999)}`
  account.trustsNextDevice = true
  setPin(sandbox, account, PRESET_PIN)
  if (preset === 'new') return account

  if (preset === 'verified') startCheck(account, 'tier-2', PERSON, now())
  else startCheck(account, 'tier-5', { ...PERSON, ...CARD_ANSWERS }, now())
  submitCheck(account, now() - DAY)
  if (preset === 'verified') return account

  addWallet(sandbox, account, preset === 'recovery')
  addHistory(account, now())
  return account
}

/** Key, address, backup and the password in the cloud drive belong together. */
function addWallet({ state, now }: Sandbox, account: Account, isHandedOver: boolean) {
  const privateKey = createPrivateKey()
  const password = Array.from({ length: PASSWORD_LENGTH }, () => LETTERS[randomInt(LETTERS.length)]).join('')
  account.signer = {
    address: addressOf(privateKey),
    backup: { password, backupMethod: BACKUP_METHODS.password },
    isBackedUp: true,
    passwordPlaces: {
      passwordStoredInICloud: true,
      passwordStoredInGoogleCloud: true,
      passwordInEmailConfirmed: true,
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
  account.ledger = [
    { assetId: EURA.id, amount: '2480.5', from: 0 },
    { assetId: USDC.id, amount: '1250.75', from: 0 },
  ]
}

const virtualCard = () => ({
  id: randomUUID(),
  type: 'VIRTUAL',
  status: 'ACTIVE',
  colour: '#5A8BFF#6A3DF0',
  maskedPan: '4242',
  displayName: 'Virtual card',
  isStaticPasswordSet: true,
  isChipActivated: false,
  isAddedToOsWallet: false,
})

const outsideWallet = { address: '0x52908400098527886E0F7030069857D2E4169EE7' }

/** One transaction of each common kind, the oldest first. */
function pastTransactions(account: Account, cardId: string): [age: number, details: TransactionGroup][] {
  return [
    [
      6 * DAY,
      {
        transactionGroupType: 'MAGIC_BANK_ON_RAMP',
        mainAmount: '2000',
        mainAmountAsset: EURA,
        digitalAssetEquivalent: EUR,
        amountPaid: '2000',
        paidAsset: EUR,
        rate: '1',
        processingFee: '0',
        iban: 'PT50000201231234567890154',
        senderFullName: 'Maria Silva',
        destinationWallet: { id: account.wallet?.walletId, address: account.signer.address ?? undefined },
      },
    ],
    [
      4 * DAY,
      {
        transactionGroupType: 'MAGIC_WALLET_DEPOSIT',
        mainAmount: '500',
        mainAmountAsset: USDC,
        digitalAssetEquivalent: USD,
        sourceCryptoWallet: outsideWallet,
      },
    ],
    [
      2 * DAY,
      {
        transactionGroupType: 'MAGIC_EXCHANGE',
        mainAmount: '108',
        mainAmountAsset: USDC,
        secondaryAmount: '100',
        secondaryAmountAsset: EURA,
        fromDigitalAssetEquivalent: EUR,
        toDigitalAssetEquivalent: USD,
        baseAsset: EURA,
        quoteAsset: USDC,
        rate: '1.08',
        networkFee: '0',
      },
    ],
    [
      5 * HOUR,
      {
        transactionGroupType: 'MAGIC_WALLET_CARD_PAYMENT',
        mainAmount: '4.2',
        mainAmountAsset: EURA,
        secondaryAmount: '4.2',
        secondaryAmountAsset: EUR,
        digitalAssetEquivalent: EUR,
        rate: '1',
        processingFee: '0',
        networkFee: '0',
        cardTransactionType: 'PURCHASE',
        direction: 'DEBIT',
        merchantName: 'Café Central',
        merchantLocation: 'Rua Augusta 1, Lisboa',
        merchantMcc: '5814',
        isCashbackEligible: true,
        cardId,
      },
    ],
    [
      HOUR,
      {
        transactionGroupType: 'MAGIC_WALLET_WITHDRAW',
        mainAmount: '25',
        mainAmountAsset: EURA,
        digitalAssetEquivalent: EUR,
        sourceCryptoWallet: { address: account.signer.address ?? undefined },
        destinationCryptoWallet: outsideWallet,
        processingFee: '0',
        networkFee: '0',
        networkFeeAsset: EURA,
      },
    ],
  ]
}

function addHistory(account: Account, now: number) {
  const card = virtualCard()
  account.cards = [card]
  for (const [age, details] of pastTransactions(account, card.id)) {
    addTransaction(account, { ...details, onchainTransactionHash: newHash() }, now - age)
  }
}
