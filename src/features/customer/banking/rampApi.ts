import { get, post, posting } from '@/services/api/requests'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createPriceUnit } from '@/services/query/createPriceUnit'
import { plainAmount } from '@/ui/inputs/amountEntry'
import { withTextAmounts, type TransactionGroup } from '../transactions/transactionModel'
import type { AvailableAsset, QUOTE_PROVIDERS } from '../wallet/walletModel'

/** One provider's price. Amounts, rates and fees are decimal text. */
export interface RampQuote {
  /** `ZORVI` is the app's own price, on which every order is placed. */
  provider: `${QUOTE_PROVIDERS}`
  /** The crypto side; of a top-up from another wallet what the customer pays with. */
  baseCurrencyCode?: string
  baseCurrencyAmount?: string
  /** The fiat side; of a top-up from another wallet what arrives. */
  quoteCurrencyCode?: string
  quoteCurrencyAmount?: string
  /** What the customer pays for a purchase, or gets of a sale or a top-up from another wallet. */
  total?: string
  /** What one unit of the base currency is worth in the other. */
  exchangeRate?: string
  realExchangeRate?: string
  processingFees?: string
  networkFees?: string
  /** How much worse it is than the best one. */
  difference?: string
}

export interface RampQuotes {
  /** The best one first. */
  quotes?: RampQuote[]
  /** The least that the backend accepts, as decimal text in fiat. */
  minFiatAmount?: string
}

export const ownQuoteOf = (quotes?: readonly RampQuote[]) =>
  quotes?.find(({ provider }) => provider === 'ZORVI')

export interface RampQuoteRequest {
  /** Symbol of the crypto. */
  baseCurrencyCode: string
  /** Symbol of the fiat currency. */
  quoteCurrencyCode: string
  /** Symbol of the crypto's chain. */
  chain: string
  paymentMethod: string
  /** Asks by the fiat amount; else `baseCurrencyAmount` counts. */
  quoteCurrencyAmount?: string | number
  baseCurrencyAmount?: string | number
  /** The customer gets the whole sum: the network's fee is paid for them. */
  sponsorNetworkFee?: boolean
}

/** The two sides of a purchase or a sale. */
export interface RampAssetPair {
  crypto?: AvailableAsset
  fiat?: AvailableAsset
}

/** Exactly one amount is asked by. */
function quoteQuery(request: RampQuoteRequest) {
  const { baseCurrencyCode, quoteCurrencyCode, chain, paymentMethod, sponsorNetworkFee } = request
  const { baseCurrencyAmount, quoteCurrencyAmount } = request
  const query = new URLSearchParams({ baseCurrencyCode, quoteCurrencyCode, chain, paymentMethod })
  if (quoteCurrencyAmount) query.set('quoteCurrencyAmount', plainAmount(quoteCurrencyAmount))
  else query.set('baseCurrencyAmount', plainAmount(baseCurrencyAmount ?? ''))
  if (sponsorNetworkFee) query.set('sponsorNetworkFee', 'true')
  return query.toString()
}

/** Whether everything is there that a price is asked by. */
export const isPayloadValid = (request: Partial<RampQuoteRequest>): request is RampQuoteRequest =>
  Object.values(request).every(value => value !== undefined && value !== null && value !== '')

export const getBuyQuote = (request: RampQuoteRequest) => get<RampQuotes>(`quote/buy?${quoteQuery(request)}`)
export const getSellQuote = (request: RampQuoteRequest) =>
  get<RampQuotes>(`quote/sell?${quoteQuery(request)}`)

export const useGetBuyQuote = createPriceUnit('buyQuote', getBuyQuote)

export interface BridgeQuoteRequest {
  /** Id of the token that is paid with. */
  baseCurrencyId: string
  /** Id of the token that arrives. */
  quoteCurrencyId: string
  /** How much is to arrive. */
  quoteCurrencyAmount: string | number
  sponsorNetworkFee?: boolean
}

export function getBridgeQuote({
  baseCurrencyId,
  quoteCurrencyId,
  quoteCurrencyAmount,
  sponsorNetworkFee,
}: BridgeQuoteRequest) {
  const query = new URLSearchParams({
    baseCurrencyId,
    quoteCurrencyId,
    quoteCurrencyAmount: plainAmount(quoteCurrencyAmount),
  })
  if (sponsorNetworkFee) query.set('sponsorNetworkFee', 'true')
  return get<RampQuotes>(`quote/bridge?${query.toString()}`)
}

export interface BuyOrder {
  baseAssetId: string
  quoteAssetId: string
  /** The `total` of the app's own quote, as received. */
  quoteAmount: string
  /** The linked wallet, or the `walletId` of the app's own. */
  finalDestinationWalletId: string
}

export const postBuyCrypto = (order: BuyOrder) =>
  post<TransactionGroup>('banking/buy', order).then(withTextAmounts)

/** `placeBuyCrypto` places an order that the customer pays by bank transfer. */
export const usePlaceBuyCryptoApi = createMutationUnit('placeBuyCrypto', postBuyCrypto)

export interface SellOrderRequest {
  baseAssetId: string
  quoteAssetId: string
  /** Crypto, as the app's own quote has it. */
  baseAmount: string
  /** The linked wallet that pays. */
  sourceWalletId: string
  destinationExternalBankAccountId: string
  note: string
}

export const postSellCrypto = (order: SellOrderRequest) =>
  post<TransactionGroup>('banking/sell', order).then(withTextAmounts)

export interface CryptoDeposit {
  /** Hash or signature of the transfer that pays the order. */
  txId: string
  senderAddress: string
  transactionGroupId: string
}

export const postRegisterCryptoDeposit = posting<CryptoDeposit, void>('banking/crypto-deposit/draft')

export const useRegisterCryptoDepositApi = createMutationUnit(
  'registerCryptoDeposit',
  postRegisterCryptoDeposit,
)

/** Only an order that still waits for the customer's transfer can be cancelled. */
export const postCancelTransaction = ({ id }: { id: string }) =>
  post<unknown>('banking/cancel', { transactionGroupId: id })
