import { object, string } from 'yup'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { recipientOf } from './newAccount'
import { useCountryChoice } from './useCountryChoice'
import { useLinkAccount } from './useLinkAccount'

const field = string().trim().default('').required('Required')
const schema = object({
  street: field,
  city: field,
  state: field,
  postcode: field,
  recipientCountry: field,
})

export function useAddRecipientAddress() {
  const { firstName, lastName, ...params } = useRouteParams<'AddRecipientAddress'>()
  const { sale, bank, setSelectedBank } = recipientOf(params)!
  const choice = useCountryChoice()
  const methods = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const { link, isLinking } = useLinkAccount(sale, setSelectedBank)
  const goOn = methods.handleSubmit(({ postcode, city, street, state }) => {
    const countryId = choice.selectedCountry?.id
    if (!countryId) return
    link({ ...bank, firstName, lastName, address: { countryId, postcode, city, street, state } })
  })
  const rightButtonProps: PageLayoutButtonProps = {
    text: 'Review',
    rightIcon: buttonIcon('arrow-right'),
    isLoading: isLinking,
    onPress: () => void goOn(),
  }
  return {
    headerTitle: 'Recipient Address',
    leftButtonProps: namedBackButton,
    rightButtonProps,
    methods,
    choice,
  }
}
