import { payload, type Envelope } from '@/services/api/envelope'
import { zorviApi } from '@/services/api/zorviApi'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'
import { userInfoOf } from '../identity/kycApi'
import type { UserKycInfo } from '../identity/kycModel'
import type { CARD_ONBOARDING_STATUS, CardOnboardingInfo } from './cardModel'

const POLL_INTERVAL = 1000

export const postOnboardCard = ({ tin, gender, placeOfBirth, ...person }: CardOnboardingInfo) =>
  zorviApi().post<Envelope<UserKycInfo>>('cards/onboard', {
    userInfo: { ...userInfoOf(person), tin, gender, placeOfBirth },
  })

type CardOnboardingStatusResponse = { status?: `${CARD_ONBOARDING_STATUS}` } | undefined

export const getCardOnboardingStatus = () =>
  zorviApi().get<Envelope<CardOnboardingStatusResponse>>('cards/onboarding-status')

export const useOnboardCardApi = createMutationUnit(
  'onboardCard',
  (info: CardOnboardingInfo) => postOnboardCard(info).then(payload),
  { onlyWhileOpen: true },
)

const useCardOnboardingStatus = createQueryUnit(
  'cardOnboardingStatus',
  () => getCardOnboardingStatus().then(payload),
  { retry: false },
)

/** `refetchEnabled` polls the status every second. */
export function useCardOnboardingStatusApi({
  refetchEnabled = false,
  ...props
}: Omit<QueryUnitProps<CardOnboardingStatusResponse>, 'refetchInterval'> & {
  refetchEnabled?: boolean
} = {}) {
  const { data, isLoading, isError, error, refetch } = useCardOnboardingStatus({
    ...props,
    refetchInterval: refetchEnabled && POLL_INTERVAL,
  })
  return { data, isLoading, isError, error, refetchCardOnboardingStatus: refetch }
}
