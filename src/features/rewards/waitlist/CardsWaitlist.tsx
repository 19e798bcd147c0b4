import { Waitlist } from './Waitlist'
import { WaitListFlowsEnum } from './waitlistFlows'

/** The content of the Cards tab for customers who cannot have a card yet. */
export const CardsWaitlist = () => <Waitlist flow={WaitListFlowsEnum.CARDS} />
