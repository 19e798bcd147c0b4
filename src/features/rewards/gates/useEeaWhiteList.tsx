import { object, string } from 'yup'
import { pasteInto } from '@/ui/inputs/pasteInto'
import { removeWhitespace } from '@/ui/inputs/removeWhitespace'
import { useFormWithSchema } from '@/ui/inputs/useFormWithSchema'
import type { PageLayoutButtonProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { errorAlert } from '@/ui/toasts/toasts'
import { usePostSkipReferralApi } from '../referralsApi'
import { useGate } from './useGate'

const schema = object({ referralCode: string().default('') })

export function useEeaWhiteList() {
  const gate = useGate()
  const methods = useFormWithSchema(schema, { defaultValues: { referralCode: '' } })
  const referralCode = methods.watch('referralCode')
  const { skipReferral, isLoading: isSkipping } = usePostSkipReferralApi({
    onSuccessHandler: gate.enter,
    onErrorHandler: gate.fail,
  })

  function handleSubmitCode() {
    if (gate.isRedeeming) return
    // A field with nothing but spaces is not empty, so the backend refuses the code.
    if (referralCode) gate.redeemCode({ code: removeWhitespace(referralCode) || referralCode })
    else errorAlert('Please enter a referral code')
  }

  const leftButtonProps: PageLayoutButtonProps = {
    text: 'Skip',
    buttonCustomType: 'secondary',
    rightIcon: buttonIcon('chevron-right', 'blue-50'),
    isLoading: isSkipping,
    onPress: () => skipReferral(),
  }
  const rightButtonProps: PageLayoutButtonProps = {
    text: 'Confirm',
    rightIcon: buttonIcon('check'),
    isLoading: gate.isRedeeming,
    onPress: handleSubmitCode,
  }
  return {
    headerTitle: 'Friends with benefits',
    leftButtonProps,
    rightButtonProps,
    methods,
    handleSubmitCode,
    handlePaste: () => void pasteInto(text => methods.setValue('referralCode', text)),
  }
}
