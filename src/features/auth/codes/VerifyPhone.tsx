import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { useFlowParams } from '../useFlowParams'
import { OtpForm } from './OtpForm'
import { readVerifyPhoneParams } from './phoneParams'
import { useVerifyPhone } from './useVerifyPhone'

export function VerifyPhone() {
  const isComplete = readVerifyPhoneParams(useFlowParams<'VerifyPhone'>()) !== undefined
  return isComplete ? <PhoneVerification /> : <GoBack />
}

function PhoneVerification() {
  const { headerTitle, headerSubtitle, leftButtonProps, rightButtonProps, ...entry } = useVerifyPhone()

  return (
    <PageLayout
      nonAnimatedHeaderTitle={headerTitle}
      subtitle={headerSubtitle}
      leftButtonProps={leftButtonProps}
      rightButtonProps={rightButtonProps}
    >
      <OtpForm {...entry} />
    </PageLayout>
  )
}
