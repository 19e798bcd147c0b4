import { FormProvider } from 'react-hook-form'
import type { CollectedKycInfo } from '@/features/customer/identity/kycModel'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { useAddTin } from './useAddTin'
import { useCollectedKycInfo } from './useCollectedKycInfo'

export function AddTin() {
  const collectedKycInfo = useCollectedKycInfo()
  return collectedKycInfo ? <TaxNumber collectedKycInfo={collectedKycInfo} /> : <GoBack />
}

function TaxNumber({ collectedKycInfo }: { collectedKycInfo: CollectedKycInfo }) {
  const { headerTitle, leftButtonProps, rightButtonProps, methods } = useAddTin({ collectedKycInfo })
  return (
    <FormProvider {...methods}>
      <PageLayout
        nonAnimatedHeaderTitle={headerTitle}
        leftButtonProps={leftButtonProps}
        rightButtonProps={rightButtonProps}
      >
        <TextInput
          name="tin"
          label="Tax identification number"
          placeholder="TIN/NIN/SSN"
          autoCapitalize="characters"
          autoComplete="off"
          onSubmitEditing={rightButtonProps.onPress}
        />
      </PageLayout>
    </FormProvider>
  )
}
