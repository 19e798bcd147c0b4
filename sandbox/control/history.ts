import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { EUR, EURA, USD, USDC } from '../api/assets'
import { POOLS } from '../api/earnings'
import { BTC, COINS, ETH } from '../api/market'
import { newHash } from '../api/operations'
import { addTransaction } from '../api/transactions'
import type { Account, Course, TransactionDetails } from '../core/state'
import { cardPayment, purchase } from './cardPayments'

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR
const YEAR = 365 * DAY

/** How long a history is unless a test asks for another length. */
const USUAL_LENGTH = 150

type Past = [age: number, details: TransactionDetails, course?: Partial<Course>]

const outside = { address: '0x52908400098527886E0F7030069857D2E4169EE7' }
const friend = { address: '0x8617E340B3D01FA5F11F306F4090FD50E238070D', asset: { logoUrl: EURA.logoUrl } }
const noFees = { processingFee: '0', networkFee: '0' }
const sender = { iban: 'PT50000201231234567890154', senderFullName: 'Maria Silva' }

/** Its transfer has never come. */
const waiting: Partial<Course> = { startsAt: undefined }
const ended = (ending: Course['ending']): Partial<Course> => ({ takes: 0, ending })

/** Euros or dollars of the own wallet. */
const main = (mainAmount: string, isEuro = true): TransactionGroup => ({
  mainAmount,
  mainAmountAsset: isEuro ? EURA : USDC,
  digitalAssetEquivalent: isEuro ? EUR : USD,
})

function cardPasts(cardId: string): Past[] {
  const at = (name: string, amount: string, mcc = '5411') =>
    cardPayment({ cardId, name, mcc, location: 'Lisboa, Portugal', amount })
  const atm: TransactionGroup = {
    ...at('Multibanco Rossio', '60', '6011'),
    cardTransactionType: 'ATM_WITHDRAWAL',
    isCashbackEligible: false,
  }
  return [
    // The merchant has not claimed it yet.
    [3 * HOUR, at('Café Central', '4.2', '5814'), { takes: 2 * DAY }],
    [
      26 * HOUR,
      {
        ...at('Hotel Miramar', '3900', '7011'),
        statusReason: 'There was not enough money in your wallet.',
        statusReasonAction: 'ADD_MONEY',
      },
      ended('DECLINED'),
    ],
    [4 * DAY, atm],
    [
      6 * DAY,
      { ...at('Livraria Horizonte', '21.3', '5942'), cardTransactionType: 'REFUND', direction: 'CREDIT' },
    ],
    [
      9 * DAY,
      { ...atm, statusReason: 'You have reached your monthly limit.', statusReasonAction: 'ACCOUNT_LIMITS' },
      ended('DECLINED'),
    ],
    [
      12 * DAY,
      { ...at('Streamwave', '9.99', '4899'), statusReason: 'The payment was not confirmed in time.' },
      ended('CANCELLED'),
    ],
    [
      20 * DAY,
      {
        ...at('Táxis Colina', '35', '4121'),
        statusReason: 'The merchant did not claim the payment within 14 days.',
        reversalOnchainTransactionHash: newHash(),
      },
      { takes: 14 * DAY, ending: 'REVERTED' },
    ],
  ]
}

/** Each kind of movement with the endings that it usually has. */
function everyKind({ signer, wallet, linkedWallets: [linked] }: Account, now: number): Past[] {
  const own = { id: wallet?.walletId, address: signer.address ?? undefined }
  const ownPocket = { address: own.address, asset: { logoUrl: EURA.logoUrl } }
  const topUp = (amount: string): TransactionGroup => ({
    transactionGroupType: 'MAGIC_BANK_ON_RAMP',
    ...main(amount),
    amountPaid: amount,
    paidAsset: EUR,
    rate: '1',
    ...noFees,
    ...sender,
    destinationWallet: own,
  })
  const send = (amount: string): TransactionGroup => ({
    transactionGroupType: 'MAGIC_WALLET_WITHDRAW',
    ...main(amount),
    sourceCryptoWallet: own,
    destinationCryptoWallet: outside,
    ...noFees,
    networkFeeAsset: EURA,
  })
  const received = (amount: string): TransactionGroup => ({
    transactionGroupType: 'MAGIC_WALLET_DEPOSIT',
    ...main(amount, false),
    sourceCryptoWallet: outside,
  })
  const between = (amount: string, isInbound: boolean, note?: string): TransactionGroup => ({
    transactionGroupType: 'MAGIC_WALLET_P2P',
    ...main(amount),
    direction: isInbound ? 'INBOUND' : 'OUTBOUND',
    sourceMagicPocket: isInbound ? friend : ownPocket,
    destinationMagicPocket: isInbound ? ownPocket : friend,
    note,
    ...noFees,
    networkFeeAsset: EURA,
  })
  const exchange: TransactionGroup = {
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
  }
  const trade = (isPurchase: boolean): TransactionGroup => {
    const [bitcoin, money] = [
      { amount: '0.0025', asset: BTC },
      { amount: '162', asset: USDC },
    ] as const
    const [got, paid] = isPurchase ? [bitcoin, money] : [money, bitcoin]
    return {
      transactionGroupType: 'MAGIC_TRADE',
      mainAmount: got.amount,
      mainAmountAsset: got.asset,
      secondaryAmount: paid.amount,
      secondaryAmountAsset: paid.asset,
      fromDigitalAssetEquivalent: isPurchase ? USD : BTC,
      toDigitalAssetEquivalent: isPurchase ? BTC : USD,
      baseAsset: BTC,
      quoteAsset: USDC,
      rate: '64800',
      networkFee: '0',
    }
  }
  const vault = (isDeposit: boolean, amount: string): TransactionDetails => ({
    transactionGroupType: isDeposit ? 'MAGIC_YIELD_DEPOSIT' : 'MAGIC_YIELD_WITHDRAWAL',
    ...main(amount),
    secondaryAmount: amount,
    secondaryAmountAsset: EURA,
    processingFee: '0',
    provider: 'Zorvi Vault',
    providerLogoUrl: '/bucket/app-icons/logos/zorvi_logo.png',
    poolId: POOLS[0]!.id,
  })
  const bridge = (amount: string): TransactionGroup => ({
    transactionGroupType: 'MAGIC_BRIDGING',
    mainAmount: amount,
    mainAmountAsset: ETH,
    secondaryAmount: String(Number(amount) * 2500),
    secondaryAmountAsset: EURA,
    digitalAssetEquivalent: EUR,
    rate: '2500',
    ...noFees,
    networkFeeAsset: ETH,
    sourceCryptoWallet: linked,
    depositDetails: { walletAddress: outside.address, qrCode: `/cdn/qr/${outside.address}.png` },
  })
  const coin = { amount: '0.1', asset: ETH }
  const euros = { amount: '250', asset: EUR }
  const order = (isPurchase: boolean): TransactionGroup => {
    const [paid, bought] = isPurchase ? [euros, coin] : [coin, euros]
    return {
      transactionGroupType: isPurchase ? 'BANK_ON_RAMP' : 'BANK_OFF_RAMP',
      initTransactionType: isPurchase ? 'BANK_ON_RAMP' : 'BANK_OFF_RAMP',
      mainAmount: coin.amount,
      mainAmountAsset: coin.asset,
      secondaryAmount: euros.amount,
      secondaryAmountAsset: euros.asset,
      amountPaid: paid.amount,
      paidAsset: paid.asset,
      amountBought: bought.amount,
      destinationAsset: bought.asset,
      rate: '2500',
      ...noFees,
      ...(isPurchase
        ? { ...sender, destinationWallet: linked }
        : {
            sourceWallet: linked,
            destinationBankAccount: { fullName: sender.senderFullName, iban: sender.iban },
            depositDetails: { walletAddress: outside.address, qrCode: `/cdn/qr/${outside.address}.png` },
          }),
    }
  }
  return [
    [HOUR, send('25')],
    [5 * HOUR, topUp('150'), waiting],
    [8 * HOUR, between('18.5', true, 'Pizza')],
    [DAY, bridge('0.05'), waiting],
    // This one moves on while somebody looks at it.
    [30 * HOUR, order(false), { startsAt: now + 10 * MINUTE }],
    [2 * DAY, exchange],
    [2.5 * DAY, trade(true)],
    [3 * DAY, vault(true, '200')],
    [4 * DAY, received('500')],
    [5 * DAY, { transactionGroupType: 'MAGIC_WALLET_CASHBACK', ...main('5.2') }],
    [6 * DAY, topUp('2000')],
    [7 * DAY, order(true)],
    [8 * DAY, between('40', false, 'Rent of the bikes')],
    [10 * DAY, order(true), ended('CANCELLED')],
    [11 * DAY, trade(false)],
    [13 * DAY, vault(false, '50')],
    [15 * DAY, topUp('90'), ended('EXPIRED')],
    [17 * DAY, bridge('0.1')],
    [19 * DAY, order(false)],
    [22 * DAY, send('800'), ended('BLOCKED')],
    [
      25 * DAY,
      { ...between('999', false), statusReason: 'We could not verify this transfer.' },
      ended('DECLINED'),
    ],
    [28 * DAY, { transactionGroupType: 'CARD_ON_RAMP', destinationAsset: COINS[1] }],
    [31 * DAY, exchange, ended('FAILED')],
    [33 * DAY, received('75'), ended('BLOCKED')],
    [35 * DAY, bridge('0.2'), ended('CANCELLED')],
    [37 * DAY, vault(true, '60'), ended('REVERTED')],
  ]
}

/** Spreads what is told in whole days. */
const timeOfDay = (index: number) => ((index * 7) % 12) * HOUR + ((index * 17) % 60) * MINUTE

/** What has happened on an account: every kind of movement, and card payments over a year. */
export function addHistory(account: Account, now: number, length = USUAL_LENGTH) {
  const cardId = account.cards[0]?.id
  const special = [...everyKind(account, now), ...(cardId ? cardPasts(cardId) : [])]
    .map(([age, ...rest], index): Past => [age < DAY ? age : age + timeOfDay(index), ...rest])
    .sort(([one], [other]) => one - other)
    .slice(0, length)
  const count = cardId ? length - special.length : 0
  const purchases = Array.from({ length: count }, (_, index): Past => {
    const age = ((index + 0.7) * YEAR) / count
    return [age, purchase(cardId!, index)]
  })
  for (const [age, details, course = {}] of [...special, ...purchases]) {
    const hasBegun = !('startsAt' in course)
    addTransaction(
      account,
      { ...details, ...(hasBegun && { onchainTransactionHash: newHash() }) },
      now - age,
      course,
    )
  }
}
