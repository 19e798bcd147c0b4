import { FormProvider } from 'react-hook-form'
import { TextInput } from '@/ui/inputs/TextInput'
import { PageLayout } from '@/ui/layout/PageLayout'
import { useMagicWalletWithdrawCreateRecipient } from './useMagicWalletWithdrawCreateRecipient'

/** The page where the customer names a wallet that is saved as a recipient. Its address comes next. */
export function MagicWalletWithdrawCreateRecipient() {
  const { methods, ...page } = useMagicWalletWithdrawCreateRecipient()
  return (
    <FormProvider {...methods}>
      <PageLayout {...page} hideFooterBackground>
        <TextInput name="label" label="Label" placeholder="Name, nickname or anything else" />
      </PageLayout>
    </FormProvider>
  )
}
