import { expect, test } from 'vitest'
import { effectiveBoosts, type PercentageBoost } from '@/features/customer/cards/cashbackApi'
import { boostBadge, limitProgress, periodProgress } from './cashbackFigures'

const boost = (percentage: string) => ({ percentage }) as PercentageBoost

test.each([
  [['1', '0.5'], '1.5%'],
  [['1.1', '2.2'], '3.3%'],
  [['10'], '10%'],
  [[], ''],
])('boosts of %j add up to "%s"', (rates, badge) => {
  expect(boostBadge(rates.map(boost))).toBe(badge)
})

test('boosts that add nothing are left out', () => {
  const limits = [{ limit: '5' }, {}] as never
  expect(effectiveBoosts({ percentageBoosts: [boost('0'), boost('1.5')], limitBoosts: limits })).toEqual({
    percentageBoosts: [boost('1.5')],
    limitBoosts: [{ limit: '5' }],
  })
})

test.each([
  ['2.5', '10', 25],
  ['12', '10', 100],
  ['1', '0', 100],
  ['0', '0', 0],
])('%s earned of %s fills the ring to %i', (lastMonthEarnedAmount, maxEarnAmountPerMonth, percent) => {
  const info = { percentage: '2', minWithdrawAmount: '0', maxEarnAmountPerMonth }
  expect(limitProgress({ lastMonthEarnedAmount }, info)).toBe(percent)
})

test("works out how much of a boost's period has passed", () => {
  const at = (day: string) => periodProgress('2026-03-01', '2026-03-11', Date.parse(day))
  expect([at('2026-02-01'), at('2026-03-06'), at('2026-04-01')]).toEqual([0, 0.5, 1])
})
