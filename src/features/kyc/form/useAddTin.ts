import { object, string } from 'yup'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { backButton } from '@/ui/layout/backButton'
import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'

const schema = object({ tin: string().trim().required('Required') })

export function useAddTin({ collectedKycInfo }: { collectedKycInfo: CollectedKycInfo }) {
  const methods = useFormWithSchema(schema, { defaultValues: { tin: '' } })
  const submit = methods.handleSubmit(({ tin }) =>
    navigate(ROUTES.ADD_GENDER, { collectedKycInfo: { ...collectedKycInfo, tin } }),
  )

  return {
    headerTitle: 'Tax number',
    leftButtonProps: backButton,
    rightButtonProps: { text: 'Gender', rightIcon: buttonIcon('arrow-right'), onPress: () => void submit() },
    methods,
  }
}
