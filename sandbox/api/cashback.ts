/*
 * Calculates cashback from the account's transactions and pays it out to the wallet. No balance is
 * stored: `cashbackOf` adds up the completed cashback and subtracts earlier payouts at every call.
 * A payout must therefore both book the tokens and add its transaction, or the same cashback would
 * stay available. The boosts are examples placed around the current time.
 */
import { Hono } from 'hono'
import { object, string } from 'yup'
import type { CashbackBalance, CashbackBoosts, CashbackInfo } from '@/features/customer/cards/cashbackApi'
import { DAY } from '@/services/time'
import { accountOf } from '../core/accounts'
import { respond, bodyOf, done, Refusal } from '../core/responses'
import { decimalOf, unitsOf } from '../core/decimals'
import type { Sandbox } from '../core/sandbox'
import type { Account } from '../core/state'
import { EUR, EURA, quoteValues } from './assets'
import { groupAt } from './courses'
import { book, sum } from './ledger'
import { addTransaction } from './transactions'
import { activeWalletOf } from './walletRecord'

/**
 * The amounts are decimal strings. Only the minimum is enforced here; the other two are just
 * reported.
 */
const CASHBACK = {
  percentage: '2',
  maxEarnAmountPerMonth: '10',
  minWithdrawAmount: '5',
} satisfies CashbackInfo

/**
 * A sliding window of 30 days, not a calendar month.
 */
const MONTH = 30 * DAY

/** The cashback of all card payments, minus what was paid out. */
function cashbackOf(account: Account, now: number): CashbackBalance {
  const groups = account.transactions.map(transaction => groupAt(transaction, now))
  // Cashback counts only once its payment is completed. This filter also guarantees the `cashback`
  // that `given` reads without a check.
  const earned = groups.filter(({ cashback, status }) => cashback && status === 'COMPLETED')
  const given = (list: typeof groups) => sum(list.map(({ cashback }) => cashback!.amountGiven!))
  // A pending payout counts as well, so that its amount cannot be withdrawn again in the meantime.
  // One with another status, such as a failed one, does not reduce the balance.
  const paidOut = groups.filter(
    ({ transactionGroupType, status }) =>
      transactionGroupType === 'MAGIC_WALLET_CASHBACK' && ['PENDING', 'COMPLETED'].includes(status!),
  )
  // With 12 earned and 5 paid out, 7 is left. If more was paid out than is now earned, the balance
  // is shown as 0 and not as a negative amount.
  const left = unitsOf(given(earned)) - unitsOf(sum(paidOut.map(({ mainAmount }) => mainAmount!)))
  const available = decimalOf(left > 0n ? left : 0n)
  // The two earned amounts ignore payouts, so they can be higher than the available balance.
  return {
    fiatAsset: EUR,
    availableBalanceAmount: available,
    allTimeEarnedAmount: given(earned),
    lastMonthEarnedAmount: given(earned.filter(({ createdAt }) => Date.parse(createdAt!) > now - MONTH)),
    quoteValues: quoteValues(available, EUR),
  }
}

function boostsAt(now: number): CashbackBoosts {
  // `from` and `to` are days relative to now, negative for the past. The first percentage boost
  // began 20 days ago and the second starts in 5 days, so they overlap for 5 days.
  const period = (from: number, to: number, stickerId: string) => ({
    startDate: new Date(now + from * DAY).toISOString(),
    endDate: new Date(now + to * DAY).toISOString(),
    stickerId,
  })
  return {
    percentageBoosts: [
      { percentage: '1', ...period(-20, 10, 'friend') },
      { percentage: '0.5', ...period(5, 35, 'friend') },
    ],
    limitBoosts: [{ limit: '5', ...period(-15, 15, 'pass') }],
  }
}

const withdrawal = object({ requestId: string().uuid().required() })

/** The cashback of card payments, and its payout to the wallet. */
export function cashbackApi(sandbox: Sandbox) {
  const api = new Hono()
  api.get('/balance', c => respond(c, cashbackOf(accountOf(c, sandbox), sandbox.now())))
  api.get('/info', c => {
    accountOf(c, sandbox)
    return respond(c, CASHBACK)
  })
  api.get('/boosts', c => {
    accountOf(c, sandbox)
    return respond(c, boostsAt(sandbox.now()))
  })
  api.post('/withdraw', async c => {
    const account = accountOf(c, sandbox)
    const { requestId } = await bodyOf(c, withdrawal)
    // A repeated request does not pay a second time.
    if (account.transactions.some(transaction => transaction.requestId === requestId)) return done(c)
    const now = sandbox.now()
    activeWalletOf(account, now)
    // The request has no amount, so a withdrawal takes the whole available balance.
    const { availableBalanceAmount: mainAmount = '0' } = cashbackOf(account, now)
    if (mainAmount === '0' || unitsOf(mainAmount) < unitsOf(CASHBACK.minWithdrawAmount)) {
      throw new Refusal(400, `You can withdraw ${CASHBACK.minWithdrawAmount} € or more`)
    }
    // Each euro of cashback is booked as one EURA. The wallet and the minimum are checked before
    // this, so a refusal leaves the ledger untouched.
    book(account, [{ assetId: EURA.id, amount: mainAmount }], now)
    addTransaction(
      account,
      {
        transactionGroupType: 'MAGIC_WALLET_CASHBACK',
        requestId,
        mainAmount,
        mainAmountAsset: EURA,
        secondaryAmount: mainAmount,
        secondaryAmountAsset: EURA,
        digitalAssetEquivalent: EUR,
      },
      now,
    )
    return done(c)
  })
  return api
}
