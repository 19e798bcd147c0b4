import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useRouteParams } from '@/services/navigation/useRouteParams'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { namedBackButton } from '@/ui/layout/backButton'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { saleOf } from '../sale'
import { SELL_FLOW_ENUM } from '../sellFlow'
import { bankDetailsSchema } from './bankDetails'
import { ibanFormatOf } from './ibanFormats'
import { useCountryChoice } from './useCountryChoice'
import { useLinkAccount } from './useLinkAccount'

export function useAddBankAccount() {
  const { flow, setSelectedBank, ...params } = useRouteParams<'AddBankAccount'>()
  const sale = saleOf(params)!
  const isOwn = flow === SELL_FLOW_ENUM.CASH_OUT
  const choice = useCountryChoice()
  const country = choice.selectedCountry
  const schema = bankDetailsSchema(country?.a2_code)
  const methods = useFormWithSchema(schema, { defaultValues: schema.getDefault() })
  const { link, isLinking } = useLinkAccount(sale, setSelectedBank)

  const goOn = methods.handleSubmit(({ iban, swift }) => {
    if (!country) return
    const bank = { countryId: country.id, iban, bicSwiftCode: swift }
    if (isOwn) link(bank)
    else navigate(ROUTES.AddRecipientName, { ...sale, ...bank, setSelectedBank })
  })

  const rightButtonProps: PageLayoutButtonProps = {
    text: isOwn ? 'Review' : "Recipient's name",
    rightIcon: buttonIcon('arrow-right'),
    isLoading: isLinking,
    onPress: () => void goOn(),
  }
  return {
    headerTitle: 'Bank details',
    leftButtonProps: namedBackButton,
    rightButtonProps,
    methods,
    choice,
    isOwn,
    /** The IBAN format of the selected country. */
    format: ibanFormatOf(country?.a2_code),
  }
}
