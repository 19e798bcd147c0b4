import { useState } from 'react'
import { KYC_FLOW_ENUMS, type UserKycInfo } from '@/features/kyc/kycModel'
import { useKycStore } from '@/features/kyc/kycStore'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useUserStore } from '@/services/user/userStore'
import { errorAlert } from '@/ui/toasts/toasts'
import { EDITS, type Entry } from './profileEdits'
import { EDITABLE_FIELDS, isBlank, profileOf, type EditableField } from './profileModel'

const notEditableAlert = () => errorAlert('This field is no longer editable')

const GROUPS: Record<EditableField, keyof typeof EDITABLE_FIELDS> = {
  fullName: 'PERSONAL_DETAILS',
  dob: 'PERSONAL_DETAILS',
  nationality: 'PERSONAL_DETAILS',
  address: 'ADDRESS',
  gender: 'TAX',
  placeOfBirth: 'TAX',
  taxId: 'TAX',
}

const verifyIdentity = () => navigate(ROUTES.BASIC_INFO, { flow: KYC_FLOW_ENUMS.REGULAR })

export function usePersonalInfo() {
  const { userKycInfo: kyc, fetchKycInfo } = useKycStore()
  const user = useUserStore.use.userDetails()
  const [profile, setProfile] = useState(() => profileOf(kyc))
  const [latest, setLatest] = useState(kyc)
  const [editableField, setEditableField] = useState<EditableField>()
  useOnFocus(() => void fetchKycInfo())

  // A record changes nothing that is shown already: the customer may just have changed it.
  if (latest !== kyc) {
    setLatest(kyc)
    if (isBlank(profile)) setProfile(profileOf(kyc))
  }

  function onEditPhone() {
    const email = kyc?.user?.email ?? user?.email
    if (kyc?.user?.phoneNumber || !email) return
    navigate(ROUTES.EnterPhone, { email, flow: 'AddPhoneForExistingUser' })
  }

  const hasPhoneNumber = !!user?.phoneNumber
  return {
    profile,
    email: user?.email ?? '',
    phoneNumber: kyc?.user?.phoneNumber || user?.phoneNumber || '',
    isKycNotStarted: !kyc?.status && !kyc?.kycTier && !kyc?.verifiedData,
    isKycTier5AndVerified: kyc?.status === 'VERIFIED' && kyc.kycTier === 'TIER_5',
    hasPhoneNumber,
    hasTaxSection: !!kyc?.stagedData?.fixedInfo?.tin,
    editableField,
    edit: (field: EditableField) => () =>
      kyc?.editable?.includes(GROUPS[field]) ? setEditableField(field) : notEditableAlert(),
    closeEditor: () => setEditableField(undefined),
    onSaved: (field: EditableField, sent: Entry, answer: UserKycInfo) =>
      setProfile(current => ({ ...current, ...EDITS[field].savedOf(sent, answer) })),
    notEditableAlert,
    onPhonePress: hasPhoneNumber ? notEditableAlert : onEditPhone,
    verifyIdentity,
  }
}
