import { goBackThen } from '@/services/navigation/goBackThen'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { StepText } from './StepText'

/** The text of the step that waits for the customer's bank transfer. */
export const BankTransferText = () => (
  <StepText link="See my account details" onPress={() => goBackThen(() => navigate(ROUTES.AccountDetails))}>
    Transfer from your bank to your account details.
  </StepText>
)
