import type { ReactElement } from 'react'
import type { KYC_STATUS_ENUM } from '@/features/customer/identity/kycModel'
import { goHome } from '@/services/navigation/goHome'
import type { PageLayoutFooterProps } from '@/ui/layout/pageLayoutProps'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { NOTIFICATION_MAPPED_DATA } from '../kycBanner'
import { Almost } from './Almost'
import { Verified } from './Verified'

type Footer = Pick<PageLayoutFooterProps, 'leftButtonProps' | 'rightButtonProps' | 'mainButtonProps'>

/** The content of the result page for one status of the identity check. */
export interface KycProcessingPage extends Footer {
  headerTitle: string
  image: 'kyc-not-verfied' | 'kyc-verified' | 'kyc-failed' | 'kyc-in-review'
  title?: string
  subTitle?: string
  bodyComponent?: ReactElement
  scrollEnabled?: boolean
}

interface Actions {
  repeatCheck: () => void
  getCard: () => void
  addMoney: () => void
}

const homeButton = (text: string): Footer['leftButtonProps'] => ({
  text,
  rightIcon: buttonIcon('house', 'blue-50'),
  buttonCustomType: 'secondary',
  onPress: goHome,
})

const continueOrLeave = (repeatCheck: () => void): Footer => ({
  leftButtonProps: homeButton('Later'),
  rightButtonProps: { text: 'Continue', rightIcon: buttonIcon('arrow-right'), onPress: repeatCheck },
})

const exploreApp: Footer['mainButtonProps'] = {
  text: 'Explore the app',
  rightIcon: buttonIcon('arrow-right', 'blue-50'),
  onPress: goHome,
}

const inReview: KycProcessingPage = {
  headerTitle: 'Almost there!',
  image: 'kyc-in-review',
  title: 'We’re verifying your identity',
  subTitle: 'You can still explore the app and register interest in our upcoming features',
  bodyComponent: <Almost />,
  scrollEnabled: true,
  mainButtonProps: exploreApp,
}

/** The page has the same texts as the card on the home screen. */
const moreInfo = NOTIFICATION_MAPPED_DATA.ADDITIONAL_INFO

/** For a customer whose status is missing, or new to this version of the app. */
export const unknownResult: KycProcessingPage = {
  headerTitle: 'Your identity',
  image: 'kyc-not-verfied',
  title: 'There’s no news of your verification yet',
  subTitle: 'You can explore the app in the meantime',
  mainButtonProps: exploreApp,
}

export const kycResultPages = (
  isCardUser: boolean,
  { repeatCheck, getCard, addMoney }: Actions,
): Record<KYC_STATUS_ENUM, KycProcessingPage> => ({
  CREATED: {
    headerTitle: 'One last step!',
    image: 'kyc-not-verfied',
    title: 'We just have a few more questions',
    subTitle: 'It shouldn’t take more than 30s to finalise your review',
    ...continueOrLeave(repeatCheck),
  },
  VERIFIED: {
    headerTitle: 'Identity verified!',
    image: 'kyc-verified',
    title: 'Your all set',
    subTitle: isCardUser ? 'You can now order your free Zorvi Card' : 'You can now buy crypto with 0% fees',
    bodyComponent: <Verified />,
    scrollEnabled: true,
    leftButtonProps: homeButton('Home'),
    rightButtonProps: isCardUser
      ? { text: 'Get a Card', rightIcon: buttonIcon('credit-card'), onPress: getCard }
      : { text: 'Add money', rightIcon: buttonIcon('plus'), onPress: addMoney },
  },
  FAILED: {
    headerTitle: 'We can’t onboard you',
    image: 'kyc-failed',
    title: 'We can’t onboard you because we’re unable to verify who you are',
    subTitle:
      'We did our best, but we just can’t verify your identity, and in order to comply with local regulations we cannot continue with your process',
  },
  ADDITIONAL_INFO: {
    headerTitle: 'Verifying your identity',
    image: 'kyc-in-review',
    title: moreInfo.title,
    subTitle: moreInfo.subtitle,
    ...continueOrLeave(repeatCheck),
  },
  RETRY: {
    headerTitle: 'Let’s try again...',
    image: 'kyc-not-verfied',
    title: 'We’re having trouble verifying the document you submitted',
    subTitle: 'We need a new photo or a different government-issued document from you',
    leftButtonProps: homeButton('Later'),
    rightButtonProps: { text: 'Retry', rightIcon: buttonIcon('rotate-ccw'), onPress: repeatCheck },
  },
  IN_REVIEW: inReview,
  ON_HOLD: inReview,
  QUEUED: inReview,
})
