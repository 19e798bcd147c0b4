import { useEffect, useEffectEvent, useState } from 'react'
import {
  byGivenName,
  numbersOf,
  recipientsAmong,
  useGetWalletsInformationByPhoneNumberApi,
} from '@/features/customer/people/phoneBook'
import { useMagicWalletStore } from '@/features/customer/wallet/walletStore'
import { contacts as addressBook } from '@/platform/contacts'
import type { ContactsPermission, DeviceContact } from '@/platform/contacts/contract'
import { useFeatureFlags } from '@/services/flags/featureFlags'
import { FEATURE_FLAGS } from '@/services/flags/flagNames'
import { logger } from '@/services/log/logger'
import { alertAfterFailedRead, alertDenied, alertLimited } from './contactsAlerts'

/** The first app version that can send money to people. */
export const P2P_MINIMUM_VERSION = '1.16.1'

export const useIsP2PEnabled = () =>
  useFeatureFlags().isEnabled(FEATURE_FLAGS.app_enable_p2p_send_flow, P2P_MINIMUM_VERSION)

/**
 * Finds the contacts who use the app, as long as the calling component is mounted. The contacts are kept in the
 * wallet's store. Each caller has its own permission status.
 */
export function usePhoneBookAccess() {
  const isOn = useIsP2PEnabled()
  const [status, setStatus] = useState<ContactsPermission>('undefined')
  const [initialCheckComplete, setInitialCheckComplete] = useState(false)
  const [isLoadingAllowAccess, setIsLoadingAllowAccess] = useState(false)
  const [contacts, setContacts] = useState<DeviceContact[]>([])

  async function loadContacts() {
    setIsLoadingAllowAccess(true)
    try {
      setContacts(byGivenName(await addressBook.getAll()))
    } catch (error) {
      if (alertAfterFailedRead(error)) setStatus('denied')
    }
    setIsLoadingAllowAccess(false)
  }

  async function handlePermission(permission: ContactsPermission, fullAccess: boolean) {
    switch (permission) {
      case 'authorized':
        logger.info('Permission granted, loading contacts...')
        return void loadContacts()
      case 'limited':
        if (fullAccess) {
          logger.info('Permission limited, showing alert...')
          return alertLimited()
        }
        logger.info('Permission limited, loading contacts...')
        return void loadContacts()
      case 'denied':
        logger.info('Permission denied by user.')
        return alertDenied()
    }
  }

  async function requestContactsPermission({ fullAccess = false }: { fullAccess?: boolean } = {}) {
    setIsLoadingAllowAccess(true)
    const permission = await addressBook.request().catch(() => 'denied' as const)
    setStatus(permission)
    setIsLoadingAllowAccess(false)
    await handlePermission(permission, fullAccess)
  }

  const startWith = useEffectEvent((permission: ContactsPermission) => {
    setStatus(permission)
    setInitialCheckComplete(true)
    if (permission === 'denied') useMagicWalletStore.getState().setMagicWalletPhoneBookRecipients([])
    else if (permission !== 'undefined') void loadContacts()
  })

  useEffect(() => {
    if (!isOn) return
    // If the check fails, the permission is unknown, and the customer is asked as if for the first time.
    void addressBook
      .permission()
      .catch(() => 'undefined' as const)
      .then(permission => startWith(permission))
  }, [isOn])

  const { data: information, isLoading } = useGetWalletsInformationByPhoneNumberApi({
    phoneNumbers: numbersOf(contacts),
  })
  const entries = information?.phoneBookEntries
  useEffect(() => {
    if (!isOn || !entries) return
    useMagicWalletStore.getState().setMagicWalletPhoneBookRecipients(recipientsAmong(contacts, entries))
  }, [isOn, entries, contacts])

  return {
    contacts,
    isLoadingAllowAccess,
    initialCheckComplete,
    accessRequired: status === 'denied' || status === 'undefined',
    hasPartialAccess: status === 'limited',
    requestContactsPermission,
    isLoadingWalletsInformationByPhoneNumber: isLoading,
    loadContacts,
  }
}
