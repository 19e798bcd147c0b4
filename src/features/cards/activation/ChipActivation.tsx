import { osWallet } from '../osWallet'
import { HostedPageScreen } from '../hosted-pages/HostedPageScreen'
import { withCard } from '../withCard'
import { useChipActivation } from './useChipActivation'

export const ChipActivation = withCard(function Activation() {
  return (
    <HostedPageScreen
      {...useChipActivation()}
      headerTitle={`${osWallet} pay and eCommerce`}
      subtitle="Verify with your phone number"
    />
  )
})
