import { useRef } from 'react'
import { showError } from '@/services/messageSheet/showError'
import { replace } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import type { NewExternalBankAccount } from '../externalBankAccountApi'
import type { Sale } from '../sale'
import { useAddExternalBankAccount, withBankName } from '../sellApi'
import type { NewAccountParams } from './newAccount'

/**
 * Links a new account and replaces this screen with the review. If the customer has left the screen meanwhile, they
 * find the new account in the list next time: it must not replace the account that they have selected since.
 */
export function useLinkAccount(sale: Sale, setSelectedBank: NewAccountParams['setSelectedBank']) {
  const navigation = useScreenNavigation()
  /** `isLoading` changes only with the next render. Until then, a second press would send the account again. */
  const isSending = useRef(false)
  const { addExternalBankAccount, isLoading } = useAddExternalBankAccount({
    onSuccessHandler(linked) {
      isSending.current = false
      const selectedBank = withBankName(linked)
      navigation.run(() => {
        setSelectedBank?.(selectedBank)
        replace(ROUTES.SellOrderSummary, { ...sale, selectedBank })
      })
    },
    onErrorHandler(error) {
      isSending.current = false
      if (navigation.isInFront()) showError(error)
    },
  })
  return {
    isLinking: isLoading,
    link(account: NewExternalBankAccount) {
      if (isSending.current) return
      isSending.current = true
      addExternalBankAccount(account)
    },
  }
}
