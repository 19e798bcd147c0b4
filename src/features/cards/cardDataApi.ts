import { payload, type Envelope } from '@/services/api/envelope'
import { zorviApi } from '@/services/api/zorviApi'
import { createQueryUnit } from '@/services/query/createQueryUnit'
import type { CardSecretsRequest } from './cardsApi'
import { createCardUnit } from './createCardUnit'

/** The details printed on a card. */
export interface CardSensitiveData {
  card_number?: string
  expiration_date?: string
  security_password?: string
  cardholder_name?: string
}

interface CardId {
  id: string
}

/** Requests with card numbers, passwords and PINs go to a separate backend. */
const post = (path: string, body?: object) =>
  zorviApi({ isPci: true }).post<Envelope<unknown>>(path, body).then(payload)

export const postSyncInPersonCard = ({ pan }: { pan: string }) =>
  post('v1/cards/sync-in-person-card', { pan })

export const postPciResetPin = ({ id }: CardId) => post(`v1/cards/${id}/reset-pin`)

export const postPciResetStaticPassword = ({ id, password }: CardId & { password: string }) =>
  post(`v1/cards/${id}/reset-static-password`, { password })

/** Returns the whole response body. `decryptApiResponse` decrypts its `data`. */
export const getPciCardSenisitiveData = ({ id }: CardSecretsRequest) =>
  zorviApi({ isPci: true })
    .get<Envelope<string>>(`v1/cards/${id}/sensitive-data`)
    .then(({ data }) => data)

/** The response is secret, so it leaves the cache as soon as its screen closes. */
export const useGetPciCardSenisitiveDataApi = createQueryUnit(
  'pciCardSenisitiveData',
  getPciCardSenisitiveData,
  { retry: false, staleTime: 0, gcTime: 0, empty: {} as Partial<Envelope<string>> },
)

export const useSyncInPersonCardApi = createCardUnit('syncInPersonCard', postSyncInPersonCard)
export const usePciResetPinApi = createCardUnit('resetPciCardPin', postPciResetPin)
export const usePciResetStaticPasswordApi = createCardUnit(
  'resetPciCardStaticPassword',
  postPciResetStaticPassword,
)
