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

/** The direction in which money moves between the wallet and a pool. */
export enum VaultFlow {
  DEPOSIT = 'DEPOSIT',
  WITHDRAW = 'WITHDRAW',
}

export interface EstimatedAsset {
  id: string
  symbol: string
  /** Shown instead of `symbol` if present. */
  displayedSymbol?: string
  logoUrl?: string
  rgbColor?: string
}

/** The estimate of a deposit or of a withdrawal, which have different fields. Amounts are decimal strings. */
export interface YieldEstimate {
  /** What the wallet pays. */
  amountToDeposit?: string
  assetToDeposit?: EstimatedAsset
  /** What the vault credits. */
  depositedAmount?: string
  depositedAsset?: EstimatedAsset
  /** What the customer wants to withdraw. */
  amountToWithdraw?: string
  assetToWithdraw?: EstimatedAsset
  /** What arrives in the wallet. */
  withdrawnAmount?: string
  withdrawnAsset?: EstimatedAsset
  fees?: string
  usdValueOut?: string
  /** The difference in value between what goes in and what comes out. */
  usdValueDiff?: string
  volatilityFlag?: `${VolatilityFlag}`
}

interface DepositEstimateRequest {
  poolId: string
  assetIdToDeposit: string
  amountToDeposit: number
}

interface WithdrawalEstimateRequest {
  poolId: string
  assetIdToWithdraw: string
  amountToWithdraw: number
}

/** The backend may leave out a fee of 0. */
const withFees = (estimate: YieldEstimate): YieldEstimate => ({ fees: '0', ...estimate })

export const getYieldEstimatedDeposit = ({
  poolId,
  assetIdToDeposit,
  amountToDeposit,
}: DepositEstimateRequest) => {
  const query = { poolId, assetIdToDeposit, amountToDeposit: toDecimalString(amountToDeposit) }
  return get<YieldEstimate>(`yield/estimate-deposit?${new URLSearchParams(query)}`).then(withFees)
}

export const getYieldEstimatedWithdrawal = ({
  poolId,
  assetIdToWithdraw,
  amountToWithdraw,
}: WithdrawalEstimateRequest) => {
  const query = { poolId, assetIdToWithdraw, amountToWithdraw: toDecimalString(amountToWithdraw) }
  return get<YieldEstimate>(`yield/estimate-withdrawal?${new URLSearchParams(query)}`).then(withFees)
}

const DEPOSIT = 'yieldEstimatedDeposit'
const WITHDRAWAL = 'yieldEstimatedWithdraw'

/** Both requests are only sent by `refetch`, so that each press gets a new estimate. */
export const useGetYieldEstimatedDepositApi = createQueryUnit(DEPOSIT, getYieldEstimatedDeposit, {
  retry: retryWithoutResponse,
  retriesWhenSlow: true,
})
export const useGetYieldEstimatedWithdrawalApi = createQueryUnit(WITHDRAWAL, getYieldEstimatedWithdrawal, {
  retry: retryWithoutResponse,
  retriesWhenSlow: true,
})

/**
 * Returns the current value, or the value from before the request while an estimate is in flight. Amounts follow this
 * value. If the amount changed during the request, the response would be for another amount, and would not open the
 * review.
 */
export function useSnapshotWhileEstimating<Value>(value: Value) {
  const isEstimating = useIsFetching({ queryKey: [DEPOSIT] }) + useIsFetching({ queryKey: [WITHDRAWAL] }) > 0
  const [snapshot, setSnapshot] = useState(value)
  if (!isEstimating && snapshot !== value) setSnapshot(value)
  return isEstimating ? snapshot : value
}
