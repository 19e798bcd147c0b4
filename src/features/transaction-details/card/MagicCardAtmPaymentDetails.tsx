import { CardPaymentPage } from './CardPaymentPage'
import { useMagicCardAtmPaymentDetails } from './useMagicCardAtmPaymentDetails'

/** Cash from a machine. */
export const MagicCardAtmPaymentDetails = () => <CardPaymentPage {...useMagicCardAtmPaymentDetails()} />
