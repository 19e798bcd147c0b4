import { CardPaymentPage } from './CardPaymentPage'
import { useMagicCardAtmPaymentDetails } from './useMagicCardAtmPaymentDetails'

/** The details of a cash withdrawal. */
export const MagicCardAtmPaymentDetails = () => <CardPaymentPage {...useMagicCardAtmPaymentDetails()} />
