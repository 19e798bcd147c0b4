import type { IconName } from '@/ui/primitives/Icon'
import { osWallet } from '../osWallet'

interface GuideStep {
  headline: string
  subHeadline?: string
  /** Name of the picture. */
  imageKey: string
  buttonText: string
  buttonIcon: IconName
  aspectRatio: number
}

const FIRST = 716 / 970
const MIDDLE = 716 / 1130
const LATER = 716 / 1100

function guide(phone: 'ios' | 'android', wallet: string, headlines: [string, number][]): GuideStep[] {
  const last = headlines.length - 1
  return headlines.map(([headline, aspectRatio], index) => ({
    headline,
    ...(index === 0 && { subHeadline: 'Use your card with one tap seamlessly' }),
    imageKey: `${phone}-card-to-wallet-guide/${phone}Step${index + 1}`,
    buttonText: index === 0 ? `Add card to ${wallet}` : index === last ? 'Complete' : 'Next step',
    buttonIcon: index === last ? 'check' : 'arrow-right',
    aspectRatio,
  }))
}

const guides = {
  ios: guide('ios', 'Apple Pay', [
    ['Add to Apple Pay', FIRST],
    ['Open Apple Wallet', MIDDLE],
    ['Tap the “+” on the top right', MIDDLE],
    ['Choose “Debit or Credit Card”', LATER],
    ['Scroll to the bottom “Add a different card”', LATER],
    ['Enter Card Details Manually and follow the instructions', LATER],
  ]),
  android: guide('android', 'Google Pay', [
    ['Add to Google Pay', FIRST],
    ['Open Google Wallet', MIDDLE],
    ['Tap the “+ Add to wallet” on the bottom right', MIDDLE],
    ['Choose “New credit or debit card”', LATER],
    ['Enter card details manually and follow the instructions', LATER],
  ]),
}

export const steps = guides[osWallet === 'Apple' ? 'ios' : 'android']
