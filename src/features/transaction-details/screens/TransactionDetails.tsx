import type { ComponentType } from 'react'
import type { TransactionGroup } from '@/features/transactions/transactionModel'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { GoBack } from '@/ui/screens/GoBack'
import { PlainDetails } from '../common/PlainDetails'
import { MagicP2PDetails } from '../p2p/MagicP2PDetails'
import { MagicWithdrawDetails } from '../withdraw/MagicWithdrawDetails'

type Type = NonNullable<TransactionGroup['transactionGroupType']>

/** The details of each type of transaction. A type that is missing here shows an empty page. */
const details: Partial<Record<Type, ComponentType>> = {
  BANK_ON_RAMP: PlainDetails,
  BANK_OFF_RAMP: PlainDetails,
  MAGIC_BANK_ON_RAMP: PlainDetails,
  MAGIC_BRIDGING: PlainDetails,
  MAGIC_EXCHANGE: PlainDetails,
  MAGIC_TRADE: PlainDetails,
  MAGIC_WALLET_CARD_PAYMENT: PlainDetails,
  MAGIC_WALLET_CASHBACK: PlainDetails,
  MAGIC_WALLET_DEPOSIT: PlainDetails,
  MAGIC_WALLET_P2P: MagicP2PDetails,
  MAGIC_WALLET_WITHDRAW: MagicWithdrawDetails,
  MAGIC_YIELD_DEPOSIT: PlainDetails,
  MAGIC_YIELD_WITHDRAWAL: PlainDetails,
}

/**
 * One transaction. The type is that of the record it was opened with; another transaction on the open page starts
 * it anew. A link of the general kind brings texts, which must not pass for what the backend says.
 */
export function TransactionDetails() {
  const { routeName, transactionGroupType, id } = useRouteParams<'TRANSACTION_DETAILS'>()
  if (routeName) return <GoBack />
  const Details = transactionGroupType && details[transactionGroupType]
  return Details ? <Details key={id} /> : null
}
