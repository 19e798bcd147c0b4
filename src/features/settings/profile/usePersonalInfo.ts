import { useState } from 'react'
import { KYC_FLOW_ENUMS, type UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useIsKycLoaded } from '@/features/kyc/useIsKycLoaded'
import { navigate } from '@/services/navigation/navigate'
import { ROUTES } from '@/services/navigation/routes'
import { useOnFocus } from '@/services/navigation/useOnFocus'
import { useUserStore } from '@/services/user/userStore'
import { errorAlert } from '@/ui/toasts/toasts'
import { EDITS, type Entry } from './profileEdits'
import {
  EDITABLE_FIELDS,
  profileOf,
  withoutChangedFields,
  type EditableField,
  type Profile,
} from './profileModel'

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
  const isKycLoaded = useIsKycLoaded()
  const user = useUserStore.use.userDetails()
  const [lastRecord, setLastRecord] = useState(kyc)
  /**
   * The saved values as the customer typed them, because the server may return them in capitals. Each is shown until a
   * record arrives in which its field has changed.
   */
  const [saved, setSaved] = useState<Partial<Profile>>({})
  const [editableField, setEditableField] = useState<EditableField>()
  useOnFocus(() => void fetchKycInfo())

  const loadedProfile = profileOf(kyc)
  if (lastRecord !== kyc) {
    setLastRecord(kyc)
    setSaved(withoutChangedFields(saved, loadedProfile, profileOf(lastRecord)))
  }

  function onEditPhone() {
    const email = kyc?.user?.email ?? user?.email
    if (kyc?.user?.phoneNumber || !email) return
    navigate(ROUTES.EnterPhone, { email, flow: 'AddPhoneForExistingUser' })
  }

  const hasPhoneNumber = !!user?.phoneNumber
  return {
    profile: { ...loadedProfile, ...saved },
    email: user?.email ?? '',
    phoneNumber: kyc?.user?.phoneNumber || user?.phoneNumber || '',
    isKycLoaded,
    isKycNotStarted: isKycLoaded && !kyc?.status && !kyc?.kycTier && !kyc?.verifiedData,
    isKycTier5AndVerified: kyc?.status === 'VERIFIED' && kyc.kycTier === 'TIER_5',
    hasPhoneNumber,
    hasTaxSection: !!kyc?.stagedData?.fixedInfo?.tin,
    editableField,
    edit: (field: EditableField) => () => {
      if (kyc?.editable?.includes(GROUPS[field])) setEditableField(field)
      else if (isKycLoaded) notEditableAlert()
    },
    closeEditor: () => setEditableField(undefined),
    onSaved(field: EditableField, sent: Entry, response: UserKycInfo) {
      setLastRecord(response)
      setSaved(previous => ({ ...previous, ...EDITS[field].savedOf(sent, response) }))
    },
    notEditableAlert,
    onPhonePress: hasPhoneNumber ? notEditableAlert : onEditPhone,
    verifyIdentity,
  }
}
