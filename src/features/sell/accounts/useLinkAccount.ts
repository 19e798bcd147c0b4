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
 * Links a new account, and puts the review in the place of the screen. Whoever has left meanwhile finds it in the list
 * the next time: it must not take the place of the account that they have chosen since.
 */
export function useLinkAccount(sale: Sale, setSelectedBank: NewAccountParams['setSelectedBank']) {
  const moves = useScreenNavigation()
  /** The row above the keyboard can be pressed while the button is busy. */
  const isUnderWay = useRef(false)
  const { addExternalBankAccount, isLoading } = useAddExternalBankAccount({
    onSuccessHandler(linked) {
      isUnderWay.current = false
      const selectedBank = withBankName(linked)
      moves.run(() => {
        setSelectedBank?.(selectedBank)
        replace(ROUTES.SellOrderSummary, { ...sale, selectedBank })
      })
    },
    onErrorHandler(error) {
      isUnderWay.current = false
      if (moves.isInFront()) showError(error)
    },
  })
  return {
    isLinking: isLoading,
    link(account: NewExternalBankAccount) {
      if (isUnderWay.current) return
      isUnderWay.current = true
      addExternalBankAccount(account)
    },
  }
}
