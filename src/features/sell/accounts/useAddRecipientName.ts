import { object, string } from 'yup'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { recipientOf } from './newAccount'

const name = string().trim().default('').required('Required')
const schema = object({ firstName: name, lastName: name })

export function useAddRecipientName() {
  const { sale, bank, setSelectedBank } = recipientOf(useRouteParams<'AddRecipientName'>())!
  const methods = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const goOn = methods.handleSubmit(names =>
    navigate(ROUTES.AddRecipientAddress, { ...sale, ...bank, ...names, setSelectedBank }),
  )
  const rightButtonProps: PageLayoutButtonProps = {
    text: "Recipient's address",
    rightIcon: buttonIcon('arrow-right'),
    onPress: () => void goOn(),
  }
  return { headerTitle: 'Recipient Name', leftButtonProps: namedBackButton, rightButtonProps, methods }
}
