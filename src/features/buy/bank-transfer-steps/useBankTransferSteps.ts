import { useState } from 'react'
import { goBack } from '@/services/navigation/navigate'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import type { PageLayoutFooterProps } from '@/ui/layout/pageLayoutProps'
import { getImageUrl } from '@/ui/primitives/assets'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { buyPages, sellPages } from './pages'
import { useComparison } from './useComparison'

/** The first page has only one button, which opens the next page. */
function buttonsOf(step: number, last: number, show: (step: number) => void): PageLayoutFooterProps {
  const next = { text: 'Next step', rightIcon: buttonIcon('arrow-right'), onPress: () => show(step + 1) }
  if (step === 0) return { mainButtonProps: { ...next, type: 'primary' } }
  return {
    leftButtonProps: {
      text: 'Back',
      leftIcon: buttonIcon('chevron-left', 'grey-90'),
      onPress: () => show(step - 1),
    },
    rightButtonProps:
      step < last ? next : { text: 'Understood', rightIcon: buttonIcon('check'), onPress: goBack },
  }
}

export function useBankTransferSteps() {
  const { selectedAssets = {}, amountPaid, isSellFlow = false } = useRouteParams<'BankTransferSteps'>()
  const [step, setStep] = useState(0)
  const pages = isSellFlow ? sellPages : buyPages(selectedAssets.fiat?.symbol ?? '')
  const { headline, image, description, rows } = pages[step]!
  return {
    headerTitle: isSellFlow ? 'How to send to a bank account' : 'How to buy with bank transfers',
    headline,
    image: getImageUrl(image),
    description,
    list: rows,
    step,
    footer: buttonsOf(step, pages.length - 1, setStep),
    ...useComparison({ selectedAssets, amountPaid, isSellFlow }),
  }
}
