import { Hono, type Context } from 'hono'
import { object } from 'yup'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import type { TradingAsset } from '@/features/trading/tradingModel'
import { limitDecimals } from '@/ui/format/numbers'
import { accountOf } from '../core/accounts'
import { bodyOf, Refusal } from '../core/responses'
import { decimalOfAmount, decimalOfNumber, times, unitsOf } from '../core/decimals'
import { amount, evmAddress, quotedAmount, shortText } from '../core/fields'
import type { Sandbox } from '../core/sandbox'
import { demandSecondFactor } from '../core/secondFactor'
import type { Account, Movement, TransactionDetails } from '../core/state'
import { currencyOf, EUR, rateOf, tokenAsset, USD } from './assets'
import { exchanged } from './exchange'
import { checkFunds } from './ledger'
import { unitPrice } from './offers'
import { prepare } from './operations'
import { betweenPeople, ownerOf } from './people'
import { dealOf, poolOf, stakeId } from './pools'
import { tradedAsset } from './tradedCoins'
import { FEE, tradeOf } from './trading'
import { activeWalletOf } from './walletRecord'

/** In euros. Moving this amount or more needs the PIN. */
const LARGE = '1000'

interface AssetAmount {
  amount: string
  asset: AvailableAsset
}

const main = ({ amount: mainAmount, asset }: AssetAmount) => ({ mainAmount, mainAmountAsset: asset })
const secondary = ({ amount: secondaryAmount, asset }: AssetAmount) => ({
  secondaryAmount,
  secondaryAmountAsset: asset,
})

interface Prepared {
  movements: Movement[]
  receiverId?: string
  details: TransactionDetails
}

const NO_FEES = { processingFee: '0', networkFee: '0' }
const VAULT = { provider: 'Zorvi Vault', providerLogoUrl: '/bucket/app-icons/logos/zorvi_logo.png' }

const poolBody = object({
  poolId: shortText().required(),
  amount: amount().required(),
  assetId: shortText().required(),
})

const swapBody = object({
  sourceAssetId: shortText().required(),
  destinationAssetId: shortText().required(),
  amount: quotedAmount().required(),
})

const transferBody = object({
  assetId: shortText().required(),
  amount: amount().required(),
  destinationAddress: evmAddress().required(),
  note: shortText(),
})

/** The requests that prepare a movement of money, which the customer then signs. */
export function movementsApi(sandbox: Sandbox) {
  const api = new Hono()

  function prepareMovement(
    c: Context,
    account: Account,
    sum: AssetAmount,
    { details, ...prepared }: Prepared,
  ) {
    activeWalletOf(account, sandbox.now())
    checkFunds(account, prepared.movements, sandbox.now())
    const value = times(sum.amount, unitPrice(sum.asset, EUR, sandbox.now()))
    demandSecondFactor(c, sandbox, account, unitsOf(value) >= unitsOf(LARGE) ? 'PIN_CODE' : undefined)
    return prepare(c, account, {
      ...prepared,
      details: { ...NO_FEES, networkFeeAsset: sum.asset, ...details },
    })
  }

  api.post('/build-magic-transfer', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(c, transferBody)
    const sent = { amount: decimalOfNumber(body.amount), asset: tokenAsset(body.assetId) }
    const receiver = ownerOf(sandbox, body.destinationAddress)
    if (receiver === account) throw new Refusal(400, 'You cannot send to your own address')
    return prepareMovement(c, account, sent, {
      movements: [{ assetId: sent.asset.id, amount: `-${sent.amount}` }],
      receiverId: receiver?.id,
      details: {
        ...main(sent),
        digitalAssetEquivalent: currencyOf(sent.asset),
        note: body.note,
        ...(receiver
          ? betweenPeople(account, receiver, sent.asset)
          : {
              transactionGroupType: 'MAGIC_WALLET_WITHDRAW',
              sourceCryptoWallet: { address: account.signer.address ?? undefined },
              destinationCryptoWallet: { address: body.destinationAddress },
            }),
      },
    })
  })

  const pool = async (c: Context, isDeposit: boolean) => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(c, poolBody)
    const pool = poolOf(body.poolId)
    const moved = { amount: decimalOfNumber(body.amount), asset: tokenAsset(body.assetId) }
    const { staked, received, fees } = dealOf(pool, moved, isDeposit)
    const stake = { assetId: stakeId(pool.id), growth: pool.rate }
    const feesInStake = times(fees, rateOf(currencyOf(moved.asset), pool.currency))
    return prepareMovement(c, account, moved, {
      movements: isDeposit
        ? [
            { assetId: moved.asset.id, amount: `-${moved.amount}` },
            { ...stake, amount: staked },
          ]
        : [
            { ...stake, amount: `-${staked}` },
            { assetId: moved.asset.id, amount: received.amount },
          ],
      details: {
        transactionGroupType: isDeposit ? 'MAGIC_YIELD_DEPOSIT' : 'MAGIC_YIELD_WITHDRAWAL',
        ...main(moved),
        ...secondary(received),
        digitalAssetEquivalent: currencyOf(moved.asset),
        // In the asset that arrives.
        processingFee: isDeposit ? String(limitDecimals(feesInStake, 8)) : fees,
        ...VAULT,
        poolId: pool.id,
      },
    })
  }
  api.post('/build-magic-single-pool-deposit', c => pool(c, true))
  api.post('/build-magic-single-pool-withdrawal', c => pool(c, false))

  api.post('/build-magic-exchange', async c => {
    const account = accountOf(c, sandbox)
    const body = await bodyOf(c, swapBody)
    const [baseAsset, quoteAsset] = [tokenAsset(body.sourceAssetId), tokenAsset(body.destinationAssetId)]
    if (baseAsset === quoteAsset) throw new Refusal(400, 'Please choose two different assets')
    const rate = rateOf(currencyOf(baseAsset), currencyOf(quoteAsset))
    const paid = { amount: decimalOfAmount(body.amount), asset: baseAsset }
    const received = { amount: exchanged(paid.amount, baseAsset, quoteAsset), asset: quoteAsset }
    return prepareMovement(c, account, paid, {
      movements: [
        { assetId: baseAsset.id, amount: `-${paid.amount}` },
        { assetId: quoteAsset.id, amount: received.amount },
      ],
      details: {
        transactionGroupType: 'MAGIC_EXCHANGE',
        ...main(received),
        ...secondary(paid),
        fromDigitalAssetEquivalent: currencyOf(baseAsset),
        toDigitalAssetEquivalent: currencyOf(quoteAsset),
        baseAsset,
        quoteAsset,
        rate,
      },
    })
  })

  api.post('/build-magic-trade', async c => {
    const account = accountOf(c, sandbox)
    const { amount: given, ...pair } = await bodyOf(c, swapBody)
    const now = sandbox.now()
    const amountIn = decimalOfAmount(given)
    const quote = tradeOf(account, { ...pair, amountIn }, now)
    const [source, destination] = [
      tradedAsset(pair.sourceAssetId, now),
      tradedAsset(pair.destinationAssetId, now),
    ]
    const known = (id?: string) => (id === source.id ? source : destination)
    const currency = (asset: TradingAsset) => (asset.isStablecoin ? USD : asset)
    const paid = { amount: amountIn, asset: source }
    const received = { amount: String(quote.amountOut), asset: destination }
    return prepareMovement(c, account, paid, {
      movements: [
        { assetId: source.id, amount: `-${paid.amount}` },
        {
          assetId: destination.id,
          amount: received.amount,
          cost: times(paid.amount, unitPrice(source, USD, now)),
        },
      ],
      details: {
        transactionGroupType: 'MAGIC_TRADE',
        ...main(received),
        ...secondary(paid),
        fromDigitalAssetEquivalent: currency(source),
        toDigitalAssetEquivalent: currency(destination),
        digitalAssetEquivalent: currency(destination),
        baseAsset: known(quote.baseAssetId),
        quoteAsset: known(quote.quoteAssetId),
        rate: String(quote.rate),
        networkFee: times(paid.amount, FEE),
      },
    })
  })
  return api
}
