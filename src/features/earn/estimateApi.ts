import { useIsFetching } from '@tanstack/react-query'
import { useState } from 'react'
import { get } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import { retryWithoutResponse } from '@/services/query/retryWithoutResponse'
import { toDecimalString } from '@/ui/format/numbers'

export enum VolatilityFlag {
  LOW = 'LOW',
  HIGH = 'HIGH',
}

/** Which way money moves between the wallet and a pool. */
export enum VaultFlow {
  DEPOSIT = 'DEPOSIT',
  WITHDRAW = 'WITHDRAW',
}

export interface EstimatedAsset {
  id: string
  symbol: string
  /** Shown in preference to `symbol`. */
  displayedSymbol?: string
  logoUrl?: string
  rgbColor?: string
}

/** What a deposit or a withdrawal would bring. Each carries its own amounts, as decimal text. */
export interface YieldEstimate {
  /** Paid from the wallet. */
  amountToDeposit?: string
  assetToDeposit?: EstimatedAsset
  /** Credited in the vault. */
  depositedAmount?: string
  depositedAsset?: EstimatedAsset
  /** Asked for. */
  amountToWithdraw?: string
  assetToWithdraw?: EstimatedAsset
  /** Reaches the wallet. */
  withdrawnAmount?: string
  withdrawnAsset?: EstimatedAsset
  fees?: string
  usdValueOut?: string
  /** Between what goes in and what comes out. */
  usdValueDiff?: string
  volatilityFlag?: `${VolatilityFlag}`
}

interface DepositQuestion {
  poolId: string
  assetIdToDeposit: string
  amountToDeposit: number
}

interface WithdrawalQuestion {
  poolId: string
  assetIdToWithdraw: string
  amountToWithdraw: number
}

/** A fee of 0 may be left out. */
const withFees = (estimate: YieldEstimate): YieldEstimate => ({ fees: '0', ...estimate })

export const getYieldEstimatedDeposit = ({ poolId, assetIdToDeposit, amountToDeposit }: DepositQuestion) => {
  const query = { poolId, assetIdToDeposit, amountToDeposit: toDecimalString(amountToDeposit) }
  return get<YieldEstimate>(`yield/estimate-deposit?${new URLSearchParams(query)}`).then(withFees)
}

export const getYieldEstimatedWithdrawal = ({
  poolId,
  assetIdToWithdraw,
  amountToWithdraw,
}: WithdrawalQuestion) => {
  const query = { poolId, assetIdToWithdraw, amountToWithdraw: toDecimalString(amountToWithdraw) }
  return get<YieldEstimate>(`yield/estimate-withdrawal?${new URLSearchParams(query)}`).then(withFees)
}

const DEPOSIT = 'yieldEstimatedDeposit'
const WITHDRAWAL = 'yieldEstimatedWithdraw'

/** Both are asked by `refetch` alone: each press gets a fresh estimate. */
export const useGetYieldEstimatedDepositApi = createQueryUnit(DEPOSIT, getYieldEstimatedDeposit, {
  retry: retryWithoutResponse,
  retriesWhenSlow: true,
})
export const useGetYieldEstimatedWithdrawalApi = createQueryUnit(WITHDRAWAL, getYieldEstimatedWithdrawal, {
  retry: retryWithoutResponse,
  retriesWhenSlow: true,
})

/**
 * What there is, or was when the estimate on its way was asked for. Amounts follow it by themselves, and an estimate of
 * an earlier amount would open no review.
 */
export function useSnapshotWhileEstimating<Value>(now: Value) {
  const isEstimated = useIsFetching({ queryKey: [DEPOSIT] }) + useIsFetching({ queryKey: [WITHDRAWAL] }) > 0
  const [held, setHeld] = useState(now)
  if (!isEstimated && held !== now) setHeld(now)
  return isEstimated ? held : now
}
