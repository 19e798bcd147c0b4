import type { DeviceContact } from '@/platform/contacts/contract'
import type { Sandbox } from '../core/sandbox'

const NAMES = [
  ['Ana', 'Costa'],
  ['Bruno Miguel', 'Ferreira dos Santos'],
  ['Maximiliana Konstantina', 'Papadopoulou-Vandenberghe'],
  ['Duarte', 'Lopes'],
  ['Eva', undefined],
] as const

/** Writes a phone number with blanks, as people type it. */
const spaced = (number: string) => number.replace(/^(\+\d{3})(\d{3})(\d{3})/, '$1 $2 $3 ')

/** A contact without an account. Every seventh has no phone number. */
const stranger = (_: unknown, index: number): DeviceContact => ({
  givenName: `Contact ${index + 1}`,
  familyName: 'Nobody',
  phoneNumbers: index % 7 === 6 ? [] : [{ number: `+351 96 ${String(index).padStart(7, '0')}` }],
})

/**
 * A browser has no address book, so the app gets these made-up contacts: everybody here who has a wallet and a phone
 * number, some of them without a name, and people without an account.
 */
export function addressBook({ state }: Sandbox): DeviceContact[] {
  const people = state.accounts.flatMap(({ phoneNumber, wallet }, index): DeviceContact[] => {
    if (!phoneNumber || !wallet) return []
    const [givenName, familyName] = NAMES[index % (NAMES.length + 1)] ?? []
    return [{ givenName, familyName, phoneNumbers: [{ number: spaced(phoneNumber) }] }]
  })
  return [...people, ...Array.from({ length: state.settings.strangers }, stranger)]
}
