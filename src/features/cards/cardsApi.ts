import { useEffect, useEffectEvent, useState } from 'react'
import type { UserKycInfo } from '@/features/kyc/kycModel'
import { payload, type Envelope } from '@/services/api/envelope'
import { get } from '@/services/api/requests'
import { zorviApi } from '@/services/api/zorviApi'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { createQueryUnit, type QueryUnitProps } from '@/services/query/createQueryUnit'
import type { CARD_ONBOARDING_STATUS, CardOnboardingInfo, UserCard } from './cardModel'

const KEPT_FOR = 60_000
const EMPTY_LIST_RETRIES = 6
const RETRY_AFTER = 1000
const POLL_EVERY = 1000

function cardOnboardingRequest(info: CardOnboardingInfo) {
  const { firstName, lastName, dob, country, nationality, tin, gender, placeOfBirth } = info
  const { postCode, city, street, state } = info
  return {
    userInfo: {
      firstName,
      lastName,
      dob,
      country,
      nationality,
      tin,
      gender,
      placeOfBirth,
      addresses: [{ country, postCode, town: city, street, state }],
    },
  }
}

export const postOnboardCard = (info: CardOnboardingInfo) =>
  zorviApi().post<Envelope<UserKycInfo>>('cards/onboard', cardOnboardingRequest(info))

type CardOnboardingStatusAnswer = { status?: `${CARD_ONBOARDING_STATUS}` } | undefined

export const getCardOnboardingStatus = () =>
  zorviApi().get<Envelope<CardOnboardingStatusAnswer>>('cards/onboarding-status')

export const getUserCards = () => get<UserCard[]>('cards/all')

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

/** With `refetchEnabled` the status is asked for every second. */
export function useCardOnboardingStatusApi({
  refetchEnabled = false,
  ...props
}: Omit<QueryUnitProps<CardOnboardingStatusAnswer>, 'refetchInterval'> & { refetchEnabled?: boolean } = {}) {
  const { data, isLoading, isError, error, refetch } = useCardOnboardingStatus({
    ...props,
    refetchInterval: refetchEnabled && POLL_EVERY,
  })
  return { data, isLoading, isError, error, refetchCardOnboardingStatus: refetch }
}

const useUserCardsQuery = createQueryUnit('userCards', getUserCards, {
  retry: false,
  staleTime: 0,
  gcTime: KEPT_FOR,
  empty: [] as UserCard[],
})

const emptyList = (count: number) => ({ count, isListEmpty: true })

/** A new card takes a moment to appear: an empty list is asked for again a few times. */
export function useUserCardsApi({
  onSuccessHandler,
  onErrorHandler,
  ...props
}: Omit<QueryUnitProps<UserCard[]>, 'refetchInterval'> = {}) {
  const [retry, setRetry] = useState({ count: 0, isListEmpty: false })

  const query = useUserCardsQuery({
    ...props,
    onSuccessHandler: cards => {
      if (cards?.length) setRetry({ count: 0, isListEmpty: false })
      else setRetry(last => (last.count < EMPTY_LIST_RETRIES ? emptyList(last.count + 1) : last))
      return onSuccessHandler?.(cards)
    },
    onErrorHandler: error => {
      setRetry(last => (last.isListEmpty ? emptyList(1) : last))
      return onErrorHandler?.(error)
    },
  })

  const ask = useEffectEvent(() => void query.refetch())
  useEffect(() => {
    if (retry.count === 0) return
    // Everybody who shows the cards counts along: the first one asks, the others join.
    const timer = setTimeout(() => ask(), RETRY_AFTER)
    return () => clearTimeout(timer)
  }, [retry])

  return query
}
