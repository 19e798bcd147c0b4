import type { Dapp, YieldPool } from '@/features/customer/savings/poolsApi'
import type { AvailableAsset } from '@/features/customer/wallet/walletModel'
import { HOUR } from '@/services/time'
import { notFound, Refusal } from '../core/responses'
import { minus, times, unitsOf } from '../core/decimals'
import type { Account } from '../core/state'
import { ACCOUNTS, currencyOf, ETHER, EUR, EURA, rateOf, USD, USDC } from './assets'
import { balanceOf } from './ledger'

/** Staked ether. Only the vault holds it, never the customer's wallet. */
const STETH: AvailableAsset = {
  ...ETHER,
  id: '7a0c7f5e-6f0b-4f0a-9a51-3f4f2a3d1c06',
  symbol: 'stETH',
  displayedSymbol: 'stETH',
  fullName: 'Staked ether',
  isNativeCrypto: false,
}

const tokensOf = (currency: AvailableAsset) => ACCOUNTS.find(held => held.currency === currency)!.tokens

const angle = {
  dapp: 'ANGLE' as `${Dapp}`,
  dappName: 'Angle',
  dappLogoUrl: '/cdn/app-icons/logos/angle_logo.png',
}
const lido = {
  dapp: 'LIDO' as `${Dapp}`,
  dappName: 'Lido',
  dappLogoUrl: '/cdn/app-icons/logos/lido_logo.png',
}

const pool = (
  id: string,
  currency: AvailableAsset,
  token: AvailableAsset,
  rate: number,
  status: YieldPool['status'] = 'ACTIVE',
) => ({
  id,
  status,
  rate,
  /** The currency of the stake's amount. */
  currency,
  /** The token that the vault holds. */
  token,
  /** The fiat currency in which the app shows the stake's value. */
  valuedIn: currency === EUR ? EUR : USD,
  accepted: currency === ETHER ? [ETHER, ...tokensOf(USD)] : tokensOf(currency),
  protocol: currency === ETHER ? lido : angle,
})

export const POOLS = [
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a01', EUR, EURA, 4.5),
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a02', USD, USDC, 5.2),
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a04', ETHER, STETH, 3.1),
  pool('b6a3d0f2-8f43-4a0e-9a55-5d2c6c3e7a03', USD, USDC, 9.9, 'STOPPED'),
]

export type Pool = (typeof POOLS)[number]

export function poolOf(id: string) {
  const found = POOLS.find(known => known.id === id)
  if (!found) throw notFound('This vault')
  return found
}

/** The ledger's asset id for the customer's stake in a pool. */
export const stakeId = (poolId: string) => `pool ${poolId}`

/**
 * The customer's stake. Less than a cent counts as 0, because such a rest is interest from after the last withdrawal.
 */
export function stakeOf(account: Account, { id, currency }: Pool, now: number) {
  const stake = balanceOf(account, stakeId(id), now)
  return unitsOf(times(stake, rateOf(currency, USD))) < unitsOf('0.01') ? '0' : stake
}

/** The yearly rate in per cent. It changes a little every hour. */
export function rateAt({ rate }: Pool, time: number) {
  const days = Math.floor(time / HOUR) / 24
  const swing = Math.sin(days / 23) * 0.09 + Math.sin(days / 5) * 0.04
  return String(Number((rate * (1 + swing)).toFixed(2)))
}

interface AssetAmount {
  amount: string
  asset: AvailableAsset
}

/** In dollars. A trade of this value or more changes the market price, so its quote is flagged as volatile. */
const VOLATILE_FROM = '500'

/** The fees and the result of a deposit into a pool, or of a withdrawal from it. */
export function dealOf(
  { currency, token, accepted, protocol }: Pool,
  { amount, asset }: AssetAmount,
  isDeposit: boolean,
) {
  if (!accepted.includes(asset)) throw new Refusal(400, `This vault does not take ${asset.symbol}`)
  const own = currencyOf(asset)
  const fees = own === ETHER ? '0.000004' : '0.01'
  const isTrade = protocol === lido
  const arriving = minus(isTrade ? times(amount, '0.998') : amount, fees)
  if (unitsOf(arriving) <= 0n) throw new Refusal(400, 'This amount is too small')

  const usdValue = times(amount, rateOf(own, USD))
  const usdValueOut = times(arriving, rateOf(own, USD))
  return {
    fees,
    usdValueOut,
    usdValueDiff: Number(minus(usdValue, usdValueOut)).toFixed(2),
    volatilityFlag: isTrade && Number(usdValue) >= Number(VOLATILE_FROM) ? 'HIGH' : 'LOW',
    /** By how much the stake grows or shrinks. */
    staked: times(isDeposit ? arriving : amount, rateOf(own, currency)),
    received: isDeposit
      ? { amount: times(arriving, rateOf(own, currency)), asset: token }
      : { amount: arriving, asset },
  }
}
