import type { DeviceContact } from '@/platform/contacts/contract'
import { post } from '@/services/api/requests'
import { createQueryUnit } from '@/services/query/createQueryUnit'

/** A user of the app, as the backend finds one behind a phone number. */
interface PhoneBookEntry {
  phoneNumber?: string
  /** The first one receives what is sent. */
  walletInfo?: { address: string }[]
  profilePictureUrl?: string
  sendAgain?: boolean
  [serverField: string]: unknown
}

/** A contact who uses the app. */
export interface PhoneBookRecipient extends PhoneBookEntry {
  name: string
  /** As the address book holds it. */
  originalPhoneNumber: string
}

export interface PhoneBookWalletsInformation {
  /** By number, exactly as it was sent. */
  phoneBookEntries?: Record<string, PhoneBookEntry[]>
}

export const getWalletsInformationByPhoneNumbers = (phoneNumbers: string[]) =>
  post<PhoneBookWalletsInformation | undefined>('recipients/phone-book', phoneNumbers)

const useWalletsInformation = createQueryUnit('wallets-information', getWalletsInformationByPhoneNumbers)

/** Which of these numbers belong to users of the app. Without numbers nothing is asked. */
export const useGetWalletsInformationByPhoneNumberApi = ({
  phoneNumbers,
  enabled = true,
}: {
  phoneNumbers: string[]
  enabled?: boolean
}) => useWalletsInformation({ params: phoneNumbers, enabled: enabled && phoneNumbers.length > 0 })

const sortName = ({ givenName = '' }: DeviceContact) => givenName.toLowerCase()

export const byGivenName = (contacts: DeviceContact[]) =>
  [...contacts].sort((one, other) => sortName(one).localeCompare(sortName(other)))

export const numbersOf = (contacts: DeviceContact[]) =>
  contacts.flatMap(({ phoneNumbers }) => phoneNumbers.map(({ number }) => number))

/** "Ab Cd" "Ef Gh" is shown as "Ab Gh". */
const shortName = ({ givenName, familyName }: Partial<DeviceContact> = {}) =>
  [givenName?.split(' ')[0], familyName?.split(' ').at(-1)].filter(Boolean).join(' ')

/** Where two contacts have one number, the first one counts. */
const byNumber = (contacts: DeviceContact[]) =>
  new Map(
    contacts
      .flatMap(contact => contact.phoneNumbers.map(({ number }) => [number, contact] as const))
      .reverse(),
  )

/** The contacts who can be sent money, with the names that the user gave them. */
export function recipientsAmong(
  contacts: DeviceContact[],
  entries: Record<string, PhoneBookEntry[]>,
): PhoneBookRecipient[] {
  const known = byNumber(contacts)
  return Object.entries(entries).flatMap(([originalPhoneNumber, found]) => {
    const name = shortName(known.get(originalPhoneNumber))
    return found
      .filter(({ phoneNumber, walletInfo }) => phoneNumber && walletInfo?.length)
      .map(entry => ({ name, originalPhoneNumber, ...entry }))
  })
}
