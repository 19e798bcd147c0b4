import type { TransactionAsset, TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { EUR, EURA, USD } from '../api/assets'
import { times } from '../core/decimals'

/** Name, merchant category code, place, usual price, and the currency if it is not the euro. */
type Merchant = [name: string, mcc: string, location: string, usual: number, currency?: TransactionAsset]

const MERCHANTS: Merchant[] = [
  ['Café Central', '5814', 'Rua Augusta 1, Lisboa', 4.2],
  ['Supermercado Central', '5411', 'Avenida Almirante Reis 90, Lisboa', 38.65],
  ['Padaria do Bairro', '5462', 'Rua da Rosa 12, Lisboa', 6.1],
  ['Comboios do Sul', '4112', 'Estação do Oriente, Lisboa', 23.5],
  ['Farmácia Moderna', '5912', 'Rua Garrett 40, Lisboa', 14.95],
  ['Streamwave', '4899', 'Dublin, Ireland', 9.99],
  ['Restaurante O Marinheiro', '5812', 'Cais do Ginjal 7, Almada', 46.8],
  ['Livraria Horizonte', '5942', 'Rua do Carmo 15, Lisboa', 21.3],
  ['Posto Atlântico', '5541', 'Avenida Marginal 220, Cascais', 62.4],
  ['Brooklyn Bagels', '5814', '112 Bedford Avenue, New York', 12.75, USD],
  ['Cinema Ribeira', '7832', 'Rua do Loreto 15, Lisboa', 13],
  ['Ginásio Pulso', '7997', 'Rua Castilho 5, Lisboa', 34.9],
  ['Northline Air', '4511', 'Oslo, Norway', 148.3],
  ['Internationale Buchhandlung', '5942', 'Torstraße 80, Berlin', 27.45],
  ['Mercado Verde', '5411', 'Rua Coelho da Rocha 3, Lisboa', 17.2],
  ['Hudson Hardware', '5251', '48 Hudson Street, New York', 58.1, USD],
  ['Táxis Colina', '4121', 'Lisboa, Portugal', 11.6],
  ['Hotel Miramar', '7011', 'Passeo Maritimo 2, Valencia', 212],
  ['Flores da Ana', '5992', 'Largo do Rato 4, Lisboa', 19.5],
]

/** The merchant category codes without cashback. */
const WITHOUT_CASHBACK = ['4121', '5541']

const logoOf = (name: string) => `/cdn/app-icons/merchants/${encodeURIComponent(name)}.png`

interface Charge {
  cardId: string
  name: string
  mcc: string
  location: string
  /** In the merchant's currency. */
  amount: string
  currency?: TransactionAsset
}

export function cardPayment({
  cardId,
  name,
  mcc,
  location,
  amount,
  currency = EUR,
}: Charge): TransactionGroup {
  const rate = currency === USD ? '0.925' : '1'
  return {
    transactionGroupType: 'MAGIC_WALLET_CARD_PAYMENT',
    cardTransactionType: 'PURCHASE',
    direction: 'DEBIT',
    cardId,
    merchantName: name,
    merchantMcc: mcc,
    merchantLocation: location,
    merchantLogoUrl: logoOf(name),
    mainAmount: times(amount, rate),
    mainAmountAsset: EURA,
    secondaryAmount: amount,
    secondaryAmountAsset: currency,
    digitalAssetEquivalent: EUR,
    rate,
    processingFee: '0',
    networkFee: '0',
    isCashbackEligible: !WITHOUT_CASHBACK.includes(mcc),
  }
}

/** An ordinary card payment. The same number always gives the same payment. */
export function purchase(cardId: string, number: number): TransactionGroup {
  const [name, mcc, location, usual, currency] = MERCHANTS[(number * 7) % MERCHANTS.length]!
  const amount = (usual * (0.6 + ((number * 37) % 80) / 100)).toFixed(2)
  const payment = cardPayment({ cardId, name, mcc, location, amount, currency })
  if (!payment.isCashbackEligible) return payment
  const cashback = times(payment.mainAmount!, '0.02')
  return { ...payment, cashback: { amountGiven: cashback, amountDeserved: cashback, fiatAsset: EUR } }
}
