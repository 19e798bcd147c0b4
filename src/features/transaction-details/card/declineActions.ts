import type { TransactionGroup } from '@/features/customer/transactions/transactionModel'
import { goBack, navigate } from '@/services/navigation/navigate'
import { pageUnderLogin } from '@/services/navigation/pinScreen'
import { isLowestInFront } from '@/services/navigation/rootNavigation'
import { ROUTES } from '@/services/navigation/routes'
import { goBackThen } from '@/services/navigation/goBackThen'

/** Goes back from the page with this key, unless another page is in front or it is the lowest one. */
const goBackFrom = (key?: string) => () => {
  if (pageUnderLogin()?.key === key && !isLowestInFront()) goBack()
}

type Remedy = NonNullable<TransactionGroup['statusReasonAction']>

const actions: Record<Remedy, { title: string; open: (group: TransactionGroup) => void }> = {
  ADD_MONEY: { title: 'Add money', open: () => navigate(ROUTES.MAGIC_WALLET_TOPUP) },
  ACTIVATE_CARD: {
    title: 'Activate card',
    open: ({ cardId }) =>
      navigate(ROUTES.SET_STATIC_PASSWORD, {
        selectedCard: { id: cardId },
        onSuccessSetPassword: goBackFrom(pageUnderLogin()?.key),
      }),
  },
  ACCOUNT_LIMITS: { title: 'Account limits', open: () => navigate(ROUTES.AccountLimits) },
}

/** What the customer can do about a declined payment. Undefined if the server suggests nothing that the app knows. */
export function declineActionOf(group: TransactionGroup) {
  const { statusReasonAction: remedy } = group
  const action = remedy && Object.hasOwn(actions, remedy) ? actions[remedy] : undefined
  return action && { title: action.title, onPress: () => goBackThen(() => action.open(group)) }
}
