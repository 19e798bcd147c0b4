import { useEffect } from 'react'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import type { IconName } from '@/ui/primitives/Icon'
import { backButton } from '@/ui/layout/backButton'
import { KYC_FLOW_ENUMS, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useIsKycLoaded } from '../useIsKycLoaded'
import { missingData } from './missingData'
import {
  applicantOf,
  refreshVerification,
  startIdentityCheck,
  toWaitingPage,
  useIsCheckOpening,
} from '../check/startIdentityCheck'

export interface KycChecklistItem {
  icon: IconName
  title: string
  desc: string
  isCompleted: boolean
}

const IDENTITY_LEVELS = ['tier-2', 'tier-3', 'tier-4', 'tier-5']

function checklist(kyc: UserKycInfo | null, flow: KYC_FLOW_ENUMS): KycChecklistItem[] {
  const passed = kyc?.verifiedData?.review?.levelName ?? ''
  const isCompleted = IDENTITY_LEVELS.includes(passed)
  return [
    {
      icon: 'user',
      title: 'Provide personal details',
      desc: 'As they appear in official documents',
      isCompleted,
    },
    { icon: 'scan-face', title: 'Take a selfie', desc: 'Good lighting and no funny faces', isCompleted },
    {
      icon: 'id-card',
      title: 'Provide an identity document',
      desc: 'Passport, National ID and more',
      isCompleted,
    },
    ...(flow === KYC_FLOW_ENUMS.WEB3_CARD
      ? [
          {
            icon: 'clipboard-list' as const,
            title: 'Answer a few questions',
            desc: 'About your income and usage',
            isCompleted: passed === 'tier-5',
          },
        ]
      : []),
  ]
}

function openCardQuestions(kyc: UserKycInfo | null) {
  const { firstName, lastName, dob, country, nationality } = kyc?.stagedData?.fixedInfo ?? {}
  const collectedKycInfo = { firstName, lastName, dob, country, nationality }
  navigate(ROUTES.ADD_COUNTRY_OF_BIRTH, { collectedKycInfo })
}

export function useKycExplanation({ flow }: { flow: KYC_FLOW_ENUMS }) {
  const kyc = useKycStore.use.userKycInfo()
  const isCheckOpening = useIsCheckOpening()
  // False only during the first request, so that "Start" doesn't open the empty form for a verified customer. After a
  // failure it does open the form, which requests the record again before it sends anything.
  const isKycLoaded = useIsKycLoaded()
  useEffect(refreshVerification, [])

  /** Opens the first step that the customer has not completed. */
  function start() {
    const missing = missingData(kyc, flow)
    if (missing === 'basic') return navigate(ROUTES.BASIC_INFO, { flow })
    if (missing === 'card') return openCardQuestions(kyc)
    void startIdentityCheck(applicantOf(kyc), {
      onSubmitted() {
        refreshVerification()
        toWaitingPage()
      },
    })
  }

  return {
    headerTitle: 'Verification needed',
    leftButtonProps: backButton,
    rightButtonProps: {
      text: 'Start',
      rightIcon: buttonIcon('arrow-right'),
      isLoading: isCheckOpening || !isKycLoaded,
      onPress: start,
    },
    list: checklist(kyc, flow),
  }
}
