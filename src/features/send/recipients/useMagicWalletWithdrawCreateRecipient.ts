import { useForm, useWatch } from 'react-hook-form'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { backButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'

export function useMagicWalletWithdrawCreateRecipient() {
  const methods = useForm<{ label?: string }>()
  const label = useWatch({ control: methods.control, name: 'label' })

  const rightButtonProps: PageLayoutButtonProps = {
    text: 'Connect wallet',
    rightIcon: buttonIcon('arrow-right'),
    // Without a label, the wallet would be linked as one of the customer's own.
    disabled: !label?.trim(),
    onPress: () => navigate(ROUTES.SELECT_WALLET, { newRecipientLabel: label }),
  }

  return { headerTitle: 'Create new recipient', leftButtonProps: backButton, methods, rightButtonProps }
}
