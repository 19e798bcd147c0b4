import type { CardOnboardingInfo } from '@/features/customer/cards/cardModel'
import type { KYC_FLOW_ENUMS } from '@/features/customer/identity/kycModel'
import { ROUTES } from '@/services/navigation/routes'
import type { ScreenTable } from '@/services/navigation/screenTable'

interface KycFlowParams {
  /** What the customer came for. */
  flow?: KYC_FLOW_ENUMS
}

/** Each step hands on what the steps before have collected. */
interface CollectedParams {
  collectedKycInfo: Partial<CardOnboardingInfo>
}

declare module '@/services/navigation/routeParams' {
  interface ParamsOfRoutes {
    KYC_EXPLANATION: KycFlowParams
    BASIC_INFO: KycFlowParams
    ADD_COUNTRY_OF_BIRTH: CollectedParams
    ADD_TIN: CollectedParams
    ADD_GENDER: CollectedParams
  }
}

export const kycScreens: ScreenTable = {
  [ROUTES.KYC_EXPLANATION]: () => import('./screens/KycExplanation').then(module => module.KycExplanation),
  [ROUTES.BASIC_INFO]: () => import('./screens/BasicInfo').then(module => module.BasicInfo),
  [ROUTES.VerifyingIdentity]: () =>
    import('./screens/VerifyingIdentity').then(module => module.VerifyingIdentity),
  [ROUTES.KYC_PROCESSING]: () => import('./screens/KycProcessing').then(module => module.KycProcessing),
  [ROUTES.ADD_COUNTRY_OF_BIRTH]: () =>
    import('./screens/AddCountryOfBirth').then(module => module.AddCountryOfBirth),
  [ROUTES.ADD_TIN]: () => import('./screens/AddTin').then(module => module.AddTin),
  [ROUTES.ADD_GENDER]: () => import('./screens/AddGender').then(module => module.AddGender),
  [ROUTES.FEATURE_RESTRICTION]: () =>
    import('./screens/FeatureRestriction').then(module => module.FeatureRestriction),
  [ROUTES.PASSCODE_RESTRICITON]: () =>
    import('./screens/PasscodeRestriction').then(module => module.PasscodeRestriction),
  [ROUTES.EeaRestrictionModal]: () =>
    import('./screens/EeaRestrictionModal').then(module => module.EeaRestrictionModal),
  [ROUTES.AccountLimits]: () => import('./screens/AccountLimits').then(module => module.AccountLimits),
}
