import { useEffect } from 'react'
import { useMagicWalletStore } from '@/features/wallet/walletStore'
import { contacts } from '@/platform/contacts'
import { showAlert } from '@/platform/dialogs'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { queryClient } from '@/services/query/queryClient'
import { byGivenName, getWalletsInformationByPhoneNumbers, numbersOf, recipientsAmong } from './phoneBook'

const MINIMUM_VERSION = '1.16.1'

async function loadContacts() {
  try {
    return byGivenName(await contacts.getAll())
  } catch {
    showAlert('Error', 'Failed to load contacts. Please ensure permission is granted.')
    return []
  }
}

/** Finds out which contacts use the app. A failure keeps the ones already known. */
async function refreshRecipients() {
  const { setMagicWalletPhoneBookRecipients } = useMagicWalletStore.getState()
  const permission = await contacts.permission()
  if (permission === 'denied') return setMagicWalletPhoneBookRecipients([])
  if (permission === 'undefined') return

  const found = await loadContacts()
  const phoneNumbers = numbersOf(found)
  if (phoneNumbers.length === 0) return
  const information = await queryClient.fetchQuery({
    queryKey: ['wallets-information', phoneNumbers],
    queryFn: async () => (await getWalletsInformationByPhoneNumbers(phoneNumbers)) ?? null,
  })
  const entries = information?.phoneBookEntries
  if (entries) setMagicWalletPhoneBookRecipients(recipientsAmong(found, entries))
}

/** Keeps the contacts who can be sent money current, for as long as its caller is on screen. */
export function usePhoneBookAccess() {
  const isOn = useFeatureFlags().isEnabled(FEATURE_FLAGS.app_enable_p2p_send_flow, MINIMUM_VERSION)

  useEffect(() => {
    if (isOn) refreshRecipients().catch(() => {})
  }, [isOn])
}
