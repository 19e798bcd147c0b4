import { useRef } from 'react'
import { useForm } from 'react-hook-form'
import type { UserKycInfo } from '@/features/customer/identity/kycModel'
import { useKycStore } from '@/features/customer/identity/kycStore'
import { useBottomSheetModal } from '@/services/messageSheet/messageSheetStore'
import { showError } from '@/services/messageSheet/showError'
import { createMutationUnit } from '@/services/query/createMutationUnit'
import { postEditUserDetails } from '@/services/user/userApi'
import type { CountryInfo } from '@/ui/pickers/countriesApi'
import type { CustomModalHandle } from './CustomModal'
import { EDITS, toEditFields, toEntry, type EditFields, type Entry } from './profileEdits'
import type { EditableField, Profile } from './profileModel'

export const useEditPersonalDetailsApi = createMutationUnit(
  'editPersonalDetails',
  postEditUserDetails<UserKycInfo>,
)

const CLOSE_DELAY = 50
const MESSAGE_DELAY = 750

export interface EditModalProps {
  /** The entry to change. Undefined while the sheet is closed. */
  type?: EditableField
  profile: Profile
  /** Called after a save, with the values that were sent and the server's response. */
  onSaved: (type: EditableField, sent: Entry, response: UserKycInfo) => void
  onDismiss: () => void
}

/** The save in flight. The customer can go on typing or close the sheet before the response arrives. */
interface Save {
  type: EditableField
  entry: Entry
  isSheetOpen: boolean
}

export function useEditModal({ type, profile, onSaved, onDismiss }: EditModalProps) {
  'use no memo'
  // The record may still be loading. When it arrives, it fills the fields that the customer has not edited.
  const form = useForm<EditFields>({
    values: toEditFields(profile),
    resetOptions: { keepDirtyValues: true },
  })
  const panel = useRef<CustomModalHandle>(null)
  const lastSave = useRef<Save>(undefined)

  const { editPersonalDetails, isLoading } = useEditPersonalDetailsApi({
    onSuccessHandler(response) {
      const { current: save } = lastSave
      useKycStore.getState().setUserKycInfo(response)
      if (save) onSaved(save.type, save.entry, response)
      setTimeout(() => save?.isSheetOpen && panel.current?.dismiss(), CLOSE_DELAY)
      setTimeout(
        () =>
          useBottomSheetModal.getState().showModalWithMessage({
            type: 'success',
            message: 'Personal Information Updated',
            subMessage: '',
          }),
        MESSAGE_DELAY,
      )
    },
    onErrorHandler: showError,
  })

  function send(fields: EditFields) {
    if (!type) return
    const entry = toEntry(fields)
    const body = EDITS[type].bodyOf(entry)
    if (!body) return
    lastSave.current = { type, entry, isSheetOpen: true }
    editPersonalDetails(body)
  }

  function close() {
    if (lastSave.current) lastSave.current.isSheetOpen = false
    // Also drops edits that were not saved.
    form.reset(undefined, { keepDirtyValues: false })
    onDismiss()
  }

  const setField = (name: keyof EditFields, value: string) =>
    form.setValue(name, value, { shouldDirty: true })

  /** Each sheet has at most one field for a country, so the type of the sheet tells which field to fill. */
  function pickCountry({ country_name, a3_code }: CountryInfo) {
    if (type === 'nationality') {
      setField('nationalityEdit', country_name)
      setField('nationalityCodeEdit', a3_code)
    } else if (type === 'address') {
      setField('countryEdit', country_name)
      setField('countryCodeEdit', a3_code)
    } else {
      setField('placeOfBirthEdit', country_name)
    }
  }

  return {
    form: { ...form, watch: form.watch.bind(undefined) as typeof form.watch },
    panel,
    setField,
    save: () => void form.handleSubmit(send)(),
    close,
    isSaving: isLoading,
    pickCountry,
  }
}
