import { PageLayout } from '@/ui/layout/PageLayout'
import { GoBack } from '@/ui/screens/GoBack'
import { useFlowParams } from '../useFlowParams'
import { OtpForm } from './OtpForm'
import { readVerifyPhoneParams, type VerifyPhoneParams } from './phoneParams'
import { useVerifyPhone } from './useVerifyPhone'

export function VerifyPhone() {
  const params = readVerifyPhoneParams(useFlowParams<'VerifyPhone'>())
  return params ? <PhoneVerification params={params} /> : <GoBack />
}

function PhoneVerification({ params }: { params: VerifyPhoneParams }) {
  const { headerTitle, headerSubtitle, leftButtonProps, rightButtonProps, ...entry } = useVerifyPhone(params)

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
