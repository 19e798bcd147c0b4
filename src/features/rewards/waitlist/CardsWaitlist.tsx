import { Waitlist } from './Waitlist'
import { WaitListFlowsEnum } from './waitlistFlows'

/** The body of the Cards tab for somebody who cannot have a card yet. */
export const CardsWaitlist = () => <Waitlist flow={WaitListFlowsEnum.CARDS} />
