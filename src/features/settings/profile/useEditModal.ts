import { useRef } from 'react'
import { useForm } from 'react-hook-form'
import type { UserKycInfo } from '@/features/kyc/kycModel'
import { useKycStore } from '@/features/kyc/kycStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { postEditUserDetails } from '@/services/user/userApi'
import type { CountryInfo } from '@/ui/pickers/countriesApi'
import type { CustomModalHandle } from './CustomModal'
import { EDITS, type Entry } from './profileEdits'
import type { EditableField, Profile } from './profileModel'

const useEditPersonalDetailsApi = createMutationUnit('editPersonalDetails', postEditUserDetails<UserKycInfo>)

const CLOSES_AFTER = 50
const TELLS_AFTER = 750

interface EditModalProps {
  type: EditableField
  profile: Profile
  onSaved: (type: EditableField, sent: Entry, answer: UserKycInfo) => void
}

export function useEditModal({ type, profile, onSaved }: EditModalProps) {
  'use no memo'
  const form = useForm<Entry>({ defaultValues: profile })
  const panel = useRef<CustomModalHandle>(null)
  /** Of the save that runs: the customer may go on typing, or close the sheet. */
  const sent = useRef<Entry>(profile)

  const { editPersonalDetails, isLoading } = useEditPersonalDetailsApi({
    onSuccessHandler(answer) {
      useKycStore.getState().setUserKycInfo(answer)
      onSaved(type, sent.current, answer)
      setTimeout(() => panel.current?.dismiss(), CLOSES_AFTER)
      setTimeout(
        () =>
          useBottomSheetModal.getState().showModalWithMessage({
            type: 'success',
            message: 'Personal Information Updated',
            subMessage: '',
          }),
        TELLS_AFTER,
      )
    },
    onErrorHandler: showError,
  })

  function save() {
    const entry = { ...form.getValues() }
    const body = EDITS[type].bodyOf(entry)
    if (!body) return type === 'gender' ? undefined : showError(undefined)
    sent.current = entry
    editPersonalDetails(body)
  }

  /** Each sheet asks for one country at most. */
  function pickCountry({ country_name, a3_code }: CountryInfo) {
    if (type === 'nationality') {
      form.setValue('nationality', country_name)
      form.setValue('nationalityCode', a3_code)
    } else if (type === 'address') {
      form.setValue('country', country_name)
      form.setValue('countryCode', a3_code)
    } else {
      form.setValue('placeOfBirth', country_name)
    }
  }

  return {
    form: { ...form, watch: form.watch.bind(undefined) as typeof form.watch },
    panel,
    save,
    isSaving: isLoading,
    pickCountry,
  }
}
