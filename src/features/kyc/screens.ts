import type { CardOnboardingInfo } from '@/features/customer/cards/cardModel'
import type { KYC_FLOW_ENUMS } from '@/features/customer/identity/kycModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

interface KycFlowParams {
  /** Whether the customer is verified for the card. */
  flow?: KYC_FLOW_ENUMS
}

/** Each step passes on the data from the previous steps. */
interface CollectedParams {
  collectedKycInfo: Partial<CardOnboardingInfo>
}

declare module '@/services/navigation/routeParams' {
  interface AppParamList {
    KYC_EXPLANATION: KycFlowParams
    BASIC_INFO: KycFlowParams
    ADD_COUNTRY_OF_BIRTH: CollectedParams
    ADD_TIN: CollectedParams
    ADD_GENDER: CollectedParams
  }
}

export const kycScreens: ScreenTable = {
  [ROUTES.KYC_EXPLANATION]: () => import('./form/KycExplanation').then(module => module.KycExplanation),
  [ROUTES.BASIC_INFO]: () => import('./form/BasicInfo').then(module => module.BasicInfo),
  [ROUTES.VerifyingIdentity]: () =>
    import('./check/VerifyingIdentity').then(module => module.VerifyingIdentity),
  [ROUTES.KYC_PROCESSING]: () => import('./check/KycProcessing').then(module => module.KycProcessing),
  [ROUTES.ADD_COUNTRY_OF_BIRTH]: () =>
    import('./form/AddCountryOfBirth').then(module => module.AddCountryOfBirth),
  [ROUTES.ADD_TIN]: () => import('./form/AddTin').then(module => module.AddTin),
  [ROUTES.ADD_GENDER]: () => import('./form/AddGender').then(module => module.AddGender),
  [ROUTES.FEATURE_RESTRICTION]: () =>
    import('./restrictions/FeatureRestriction').then(module => module.FeatureRestriction),
  [ROUTES.PASSCODE_RESTRICITON]: () =>
    import('./restrictions/PasscodeRestriction').then(module => module.PasscodeRestriction),
  [ROUTES.EeaRestrictionModal]: () =>
    import('./restrictions/EeaRestrictionModal').then(module => module.EeaRestrictionModal),
  [ROUTES.AccountLimits]: () => import('./limits/AccountLimits').then(module => module.AccountLimits),
}
