import type {
  TransactionAsset,
  TransactionGroup,
  TransactionType,
} from '@/features/customer/transactions/transactionModel'

const asset = (symbol: string, details: TransactionAsset = {}): TransactionAsset => ({
  id: symbol,
  symbol,
  logoUrl: `${symbol}.png`,
  assetType: 'ASSET_TYPE_CRYPTO',
  ...details,
})

export const EUR = asset('EUR', { fullName: 'Euro', assetType: 'ASSET_TYPE_FIAT' })
export const USD = asset('USD', { fullName: 'US Dollar', assetType: 'ASSET_TYPE_FIAT' })
export const USDC = asset('USDC', { fullName: 'USD Coin', chainSymbol: 'ETH', chainLogoUrl: 'arbitrum.png' })
export const ETH = asset('ETH', { fullName: 'Ether', chainSymbol: 'ETH', chainLogoUrl: 'ethereum.png' })
export const BTC = asset('WBTC', { displayedSymbol: 'BTC' })

/** Example amounts and assets, in the fields that each type of transaction uses. */
const amounts: Record<TransactionType, TransactionGroup> = {
  BANK_ON_RAMP: {
    mainAmount: '0.5',
    mainAmountAsset: { ...ETH, isNativeCrypto: true },
    secondaryAmount: '1234.567',
    secondaryAmountAsset: EUR,
    paidAsset: EUR,
    destinationAsset: ETH,
  },
  BANK_OFF_RAMP: {
    mainAmount: '0.5',
    mainAmountAsset: ETH,
    secondaryAmount: '1234.567',
    secondaryAmountAsset: EUR,
    paidAsset: ETH,
    destinationAsset: EUR,
  },
  CARD_ON_RAMP: { destinationAsset: ETH },
  MAGIC_WALLET_P2P: {
    mainAmount: '20',
    digitalAssetEquivalent: EUR,
    direction: 'INBOUND',
    sourceMagicPocket: { address: '0xAnna' },
    destinationMagicPocket: { address: '0xMe' },
  },
  MAGIC_WALLET_DEPOSIT: { mainAmount: '1234.567', mainAmountAsset: USDC, digitalAssetEquivalent: USD },
  MAGIC_WALLET_WITHDRAW: { mainAmount: '1234.567', mainAmountAsset: USDC, digitalAssetEquivalent: USD },
  MAGIC_WALLET_CARD_PAYMENT: {
    mainAmount: '13.625',
    mainAmountAsset: USDC,
    secondaryAmount: '12.5',
    secondaryAmountAsset: EUR,
    cardTransactionType: 'PURCHASE',
    direction: 'DEBIT',
    merchantName: 'Supermercado Central',
    merchantLogoUrl: 'market.png',
  },
  MAGIC_BANK_ON_RAMP: { mainAmount: '100', mainAmountAsset: USDC, digitalAssetEquivalent: USD },
  MAGIC_BRIDGING: {
    mainAmount: '0.05',
    mainAmountAsset: ETH,
    secondaryAmount: '100',
    secondaryAmountAsset: USDC,
    digitalAssetEquivalent: USD,
  },
  MAGIC_YIELD_DEPOSIT: {
    mainAmount: '100',
    mainAmountAsset: USDC,
    secondaryAmount: '99.5',
    secondaryAmountAsset: USDC,
    digitalAssetEquivalent: USD,
  },
  MAGIC_YIELD_WITHDRAWAL: {
    mainAmount: '100',
    mainAmountAsset: USDC,
    secondaryAmount: '99.5',
    secondaryAmountAsset: USDC,
    digitalAssetEquivalent: USD,
  },
  MAGIC_WALLET_CASHBACK: { mainAmount: '5', mainAmountAsset: USDC, digitalAssetEquivalent: USD },
  MAGIC_EXCHANGE: {
    mainAmount: '12.3400',
    secondaryAmount: '11.1',
    fromDigitalAssetEquivalent: EUR,
    toDigitalAssetEquivalent: USD,
  },
  MAGIC_TRADE: {
    mainAmount: '0.00125',
    mainAmountAsset: BTC,
    secondaryAmount: '100',
    secondaryAmountAsset: USDC,
    fromDigitalAssetEquivalent: USD,
  },
}

export const transactionOf = (type: TransactionType, details: TransactionGroup = {}): TransactionGroup => ({
  id: type,
  transactionGroupType: type,
  status: 'COMPLETED',
  transactionStepsStatus: 'DONE',
  ...amounts[type],
  ...details,
})
