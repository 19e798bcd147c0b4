import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CardOnboardingInfo } from '@/features/customer/cards/cardModel'
import { useOnboardCardApi } from '@/features/customer/cards/cardOnboardingApi'
import { showError } from '@/services/messageSheet/showError'
import { popUntilAndNavigateTo } from '@/services/navigation/rootNavigation'
import { ROUTES } from '@/services/navigation/routes'
import { useScreenNavigation } from '@/services/navigation/useScreenNavigation'
import { useInvalidateQueries } from '@/services/query/useInvalidateQueries'
import type { ItemsListEntry } from '@/ui/lists/ItemsList'
import { buttonIcon } from '@/ui/primitives/buttonIcon'
import { Icon } from '@/ui/primitives/Icon'
import { calcDesignSize, colors } from '@/ui/tokens'
import { backButton } from '@/ui/layout/backButton'
import { redirectOnEarlyDecision } from '../check/redirectOnEarlyDecision'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { hasCardData } from './missingData'
import { useWithKycRecord } from './useWithKycRecord'
import {
  applicantOf,
  startIdentityCheck,
  toWaitingPage,
  useIsCheckOpening,
} from '../check/startIdentityCheck'

export type GenderlessCardInfo = Omit<CardOnboardingInfo, 'gender'>

const GENDERS = [
  { title: 'Male', value: 'M' },
  { title: 'Female', value: 'F' },
] as const

const markSize = calcDesignSize(24)

const checkIdentity = (kyc: UserKycInfo | null) =>
  void startIdentityCheck(applicantOf(kyc), {
    onSubmitted: toWaitingPage,
    onAbandoned: () => popUntilAndNavigateTo({ initialRouteName: ROUTES.Main }),
  })

export function useAddGender({ collectedKycInfo }: { collectedKycInfo: GenderlessCardInfo }) {
  const [gender, setGender] = useState<CardOnboardingInfo['gender']>('M')
  const invalidateQueries = useInvalidateQueries()
  const invalidateWallet = useEffectEvent(() => invalidateQueries('magicWalletDetails'))
  useEffect(() => invalidateWallet(), [])

  const navigation = useScreenNavigation()
  const isCheckOpening = useIsCheckOpening()
  const { onboardCard, isLoading } = useOnboardCardApi({
    onSuccessHandler(kyc) {
      useKycStore.getState().setUserKycInfo(kyc)
      navigation.run(() => {
        if (!redirectOnEarlyDecision(kyc)) checkIdentity(kyc)
      })
    },
    onErrorHandler: showError,
  })

  const { isLoadingKyc, withKycRecord } = useWithKycRecord()
  const submit = () =>
    withKycRecord(kyc =>
      hasCardData(kyc) ? checkIdentity(kyc) : onboardCard({ ...collectedKycInfo, gender }),
    )

  const genderList: ItemsListEntry[] = GENDERS.map(({ title, value }) => ({
    title,
    onPress: () => setGender(value),
    isChosen: value === gender,
    actionIcon:
      value === gender ? (
        <Icon name="circle-check" size={markSize} color={colors['blue-50']} />
      ) : (
        <View style={styles.unmarked} />
      ),
  }))

  return {
    headerTitle: 'Gender',
    leftButtonProps: backButton,
    rightButtonProps: {
      text: 'Submit',
      rightIcon: buttonIcon('check'),
      isLoading: isLoadingKyc || isLoading || isCheckOpening,
      onPress: submit,
    },
    genderList,
  }
}

const styles = StyleSheet.create({ unmarked: { width: markSize, height: markSize } })
