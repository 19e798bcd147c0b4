import type { TransactionGroup, TransactionType } from '@/features/customer/transactions/transactionModel'
import { ETHER, EUR, EURA, USD, USDC } from '../api/assets'
import { BTC, COINS, ETH } from '../api/market'
import { POOLS } from '../api/pools'
import type { Account, TransactionDetails } from '../core/state'
import { purchase } from './cardPayments'

const outside = { address: '0x52908400098527886E0F7030069857D2E4169EE7' }
const friend = { address: '0x8617E340B3D01FA5F11F306F4090FD50E238070D', asset: { logoUrl: EURA.logoUrl } }
const noFees = { processingFee: '0', networkFee: '0' }
const sender = { iban: 'PT50000201231234567890154', senderFullName: 'Maria Silva' }

/** An amount in euros or dollars of the customer's own wallet. */
const main = (mainAmount: string, isEuro = true): TransactionGroup => ({
  mainAmount,
  mainAmountAsset: isEuro ? EURA : USDC,
  digitalAssetEquivalent: isEuro ? EUR : USD,
})

/** Makes example transactions of every type for this account. */
export function examplesFor({ signer, wallet, linkedWallets: [linked] }: Account) {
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
  const stakedCoin: TransactionDetails = {
    ...vault(true, '0.12'),
    mainAmountAsset: ETHER,
    digitalAssetEquivalent: ETHER,
    secondaryAmountAsset: POOLS[2]!.token,
    poolId: POOLS[2]!.id,
  }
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
  const cashback = (amount: string): TransactionGroup => ({
    transactionGroupType: 'MAGIC_WALLET_CASHBACK',
    ...main(amount),
    secondaryAmount: amount,
    secondaryAmountAsset: EURA,
  })
  const boughtByCard: TransactionGroup = { transactionGroupType: 'CARD_ON_RAMP', destinationAsset: COINS[1] }
  return {
    topUp,
    send,
    received,
    between,
    exchange,
    trade,
    vault,
    stakedCoin,
    bridge,
    order,
    cashback,
    boughtByCard,
  }
}

/** An example transaction of this type. */
export function exampleOf(account: Account, type: TransactionType): TransactionDetails {
  const make = examplesFor(account)
  const examples: Record<TransactionType, TransactionDetails> = {
    BANK_ON_RAMP: make.order(true),
    BANK_OFF_RAMP: make.order(false),
    CARD_ON_RAMP: make.boughtByCard,
    MAGIC_WALLET_P2P: make.between('18.5', true, 'Pizza'),
    MAGIC_WALLET_DEPOSIT: make.received('500'),
    MAGIC_WALLET_WITHDRAW: make.send('25'),
    MAGIC_WALLET_CARD_PAYMENT: purchase(account.cards[0]?.id ?? '', 0),
    MAGIC_BANK_ON_RAMP: make.topUp('150'),
    MAGIC_BRIDGING: make.bridge('0.05'),
    MAGIC_YIELD_DEPOSIT: make.vault(true, '200'),
    MAGIC_YIELD_WITHDRAWAL: make.vault(false, '50'),
    MAGIC_WALLET_CASHBACK: make.cashback('5.2'),
    MAGIC_EXCHANGE: make.exchange,
    MAGIC_TRADE: make.trade(true),
  }
  return examples[type]
}
